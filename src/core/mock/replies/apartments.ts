import type { Area, Place, UserAsset } from '@/api/model/apartment-api'
import type { CommunityConfig } from '@/api/model/community-api'
import { countedApart, ok } from '../envelope'
import type { CannedReply } from '../registry'
import { apartmentName } from './places'

const named = (names: string[]): Place[] => names.map((name, index) => ({ id: String(index + 1), name }))

const coded = (names: string[]): Area[] => named(names).map((place) => ({ ...place, code: `0${place.id}` }))

const communityNames = ['和风花园', '松林里', '月湾一号']

const asset = (id: string, type: number, index: number) => {
  const at = index % communityNames.length
  return {
    id,
    type,
    assetsType: 0,
    name: '',
    fullName: index ? `${index + 1}栋1单元${index + 2}01` : apartmentName,
    areaName: '云溪市',
    communityName: communityNames[at],
    communityId: String(at + 1),
    customerId: '1',
    login: true,
    isDefault: id === '1',
  }
}

/** Type by id, in the order of the list. */
const assets: [id: string, type: number][] = [
  ['1', 0],
  ['2', 0],
  ['3', 1],
  ['9', 1],
  ['8', 1],
  ['4', 1],
  ['5', 1],
  ['6', 2],
  ['7', 2],
]

const userApartments = Array.from({ length: 10 }, (_, index) => {
  const at = index % communityNames.length
  return {
    id: String(index + 1),
    residentType: String(index % 3),
    apartment: {
      id: String(index + 101),
      name: '',
      fullName: `${index + 1}栋1单元${index + 2}01`,
      community: { id: String(at + 1), areaName: '云溪市', name: communityNames[at] },
    },
    login: index === 0,
  }
})

const configs: CommunityConfig[] = [
  {
    id: '1',
    configCode: 'WORKORDER',
    name: '工单系统',
    values: { vendorSystem: 'SMART_CUSTOMER', vendorSystemEnable: '1' },
  },
  { id: '2', configCode: 'FORUM_TOPIC', name: '邻里圈', values: { enable: '1' } },
]

export const apartments: CannedReply[] = [
  [
    'get',
    '/users/communities/configs',
    ok({ elements: configs, totalElements: '2', totalPages: '1', currentPage: '0' }),
  ],
  ['get', '/users/communities', countedApart(coded(communityNames), '0', '3')],
  ['get', '/users/groups', ok(named(['一期', '二期', '三期']))],
  ['get', '/users/buildings', ok(named(['1栋', '2栋', '3栋', '5栋', '6栋']))],
  ['get', '/users/apartments?buildingId', ok(named(['101', '102', '201', '202', '301', '302', '401', '402']))],
  ['get', '/users/apartments', countedApart(userApartments, '10', '1', '10')],
  ['get', '/areas', ok({ elements: coded(['云溪市', '望潮市', '北原市', '东篱市', '南浦市', '西陵市']) })],
  [
    'get',
    '/users/recommendedProperties/cities',
    ok({ list: named(['云溪市', '望潮市', '北原市', '东篱市', '南浦市', '西陵市', '青石市', '白鹭市']) }),
  ],
  ['get', '/users/userAssets', countedApart<UserAsset>(assets.map(([id, type], index) => asset(id, type, index)), '8', '1', '8')],
  ['put', '/users/userAssets/{id}', ok()],
  ['post', '/users/assets/identify', ok({ status: 1 })],
  ['post', '/users/assets/{id}:unbind', ok()],
]
