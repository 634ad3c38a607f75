/*
 * Answers the exit-note routes with data built once at load: one full note for the detail path and
 * three shorter rows for the list. The check and cancel routes reply without touching that data,
 * so a later read still shows the note as pending. Detail and rows are built separately, and a
 * reason or time changed in one must be changed in the other by hand.
 */
import type { ExitCause, ExitNote, ExitNoteDetail, ExitNoteStatus } from '@/api/model/exit-note-api'
import { ok, page } from '../envelope'
import type { CannedReply } from '../registry'
import { apartmentName, community, maskedPhone, phone } from './places'

const communityName = `${community.communityName}三期东区（含商业街与会所）`

/**
 * Each masked value has its plain counterpart under a decode name, so the two must be edited
 * together. The note runs for 86,399,999 ms, one millisecond short of a full day.
 */
const exitNote: ExitNoteDetail = {
  id: '1',
  communityName,
  assetsFullName: apartmentName,
  status: 'PENDING_STATUS',
  createUser: '林小满',
  createUserPhone: maskedPhone,
  decodeCreateUserPhone: phone,
  effectTime: 1665892016000,
  expireTime: 1665978415999,
  carrier: '江师傅',
  carrierPhone: '138****0002',
  decodeCarrierPhone: '13800000002',
  carrierCertificateNumber: '000000********0011',
  decodeCarrierCertificateNumber: '000000199001010011',
  carrierPlateNumber: '粤B***88',
  decodeCarrierPlateNumber: '粤B00088',
  carryType: 'CARRY_IN',
  reason: '搬家',
  gateAccessGoodsList: [
    { name: '纸箱', count: 3 },
    { name: '餐椅', count: 5 },
    { name: '灯具', count: 8 },
  ],
  pictureKeyList: ['goods/1', 'goods/2', 'goods/3'],
  shareUri: '/share/exit-note/1',
  checkProcessViewList: [
    { description: '已核对证件与物品清单，数量与登记一致，同意放行；大件请走货梯，并避开早晚高峰时段。', verifyUser: '门岗一' },
  ],
}

const goods = ['纸箱', '餐椅', '灯具', '书架', '床垫', '衣柜', '冰箱', '洗衣机', '电视', '自行车', '花盆', '地毯']

/**
 * All rows carry id '1', the id written into the detail, check and cancel paths below, so
 * whichever row is opened leads to the same note.
 */
const listed = (status: ExitNoteStatus, names: string[]): ExitNote => ({
  id: '1',
  status,
  communityName,
  assetsFullName: apartmentName,
  reason: '搬家',
  gateAccessGoodsNameList: names,
  createdTime: 1665892016000,
  effectTime: 1665892016000,
  pictureKeyList: ['goods/1', 'goods/2'],
})

const causes = ['搬家', '装修', '大件物品送货上门、退换或返厂维修'].map((name, index) => ({ id: String(index + 1), name }))

export const exitNotes: CannedReply[] = [
  ['put', '/users/gate/access/1:check', ok()],
  ['put', '/users/gate/access/1:cancel', ok()],
  ['get', '/users/gate/access/1', ok(exitNote)],
  ['get', '/users/gate/access/causes', page<ExitCause>(causes, 3)],
  ['post', '/users/gate/access', ok({ shareUri: '/share/exit-note/1' })],
  [
    'get',
    '/users/gate/access',
    page(
      [
        listed('PASSED_STATUS', goods),
        listed('PENDING_STATUS', goods.slice(0, 3)),
        listed('EXPIRED_STATUS', goods.slice(3, 6)),
      ],
      3,
    ),
  ],
]
