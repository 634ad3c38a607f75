import type { StoredFile, Weather } from '@/api/model/common-api'
import { ok } from '../envelope'
import { landscape } from '../pictures'
import type { CannedReply } from '../registry'

export const common: CannedReply[] = [
  ['get', '/oss/file/url', ok<StoredFile>({ key: 'pictures/sample', url: landscape })],
  ['post', '/users/smsCode', ok()],
  [
    'get',
    'weather',
    ok<Weather>({ location: '云溪市', pm25: '18', temperature: '24', cond: '多云', wind: 3, quality: '优', aqi: 32 }),
  ],
]
