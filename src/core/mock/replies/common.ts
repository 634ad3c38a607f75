import { ok } from '../envelope'
import { landscape } from '../pictures'
import type { CannedReply } from '../registry'

export const common: CannedReply[] = [
  ['get', '/oss/file/url', ok({ key: 'pictures/sample', url: landscape })],
  ['post', '/users/smsCode', ok()],
  [
    'get',
    'weather',
    ok({ location: '云溪市', pm25: '18', temperature: '24', cond: '多云', wind: 3, quality: '优', aqi: 32 }),
  ],
]
