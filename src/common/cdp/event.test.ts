import { expect, it } from 'vitest'
import { speak } from '@/common/texts/text-table'
import { eventRecord } from './event'

it('names events in Chinese, whatever the resident reads', () => {
  speak({})
  expect(eventRecord('cdp_event_name_certification_submit', { a: null, b: undefined })).toBe(
    '{"event_name":"房屋认证-提交","a":null}',
  )
})
