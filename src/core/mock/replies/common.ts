import { ok } from '../envelope'
import { landscape } from '../pictures'
import type { CannedReply } from '../registry'

export const common: CannedReply[] = [
  ['get', '/oss/file/url', ok({ key: 'pictures/sample', url: landscape })],
  ['post', '/users/smsCode', ok()],
  [
    'get',
    '/users/communities/configs',
    ok({
      elements: [
        {
          id: '1',
          configCode: 'WORKORDER',
          name: '工单系统',
          values: { vendorSystem: 'SMART_CUSTOMER', vendorSystemEnable: '1' },
        },
        { id: '2', configCode: 'FORUM_TOPIC', name: '邻里圈', values: { enable: '1' } },
      ],
      totalElements: '2',
      totalPages: '1',
      currentPage: '0',
    }),
  ],
  [
    'get',
    'weather',
    ok({ location: '云溪市', pm25: '18', temperature: '24', cond: '多云', wind: 3, quality: '优', aqi: 32 }),
  ],
]
