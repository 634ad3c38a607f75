import { expect, it } from 'vitest'
import { store } from '@/core/store'
import { sharedPage } from './shared-page'

it.each([
  ['https://estate.example.com/api', '/share/1', 'https://estate.example.com/share/1'],
  ['https://estate.example.com/api/', 'share/1', 'https://estate.example.com/share/1'],
  ['https://estate.example.com', '/share/1', 'https://estate.example.com/share/1'],
  ['https://api.example.com/api', '/share/1', 'https://api.example.com/share/1'],
  ['https://estate.example.com/apis/north/api', '/share/1', 'https://estate.example.com/apis/north/share/1'],
])('%s shows %s at %s', (server, uri, address) => {
  store.appInfo.server = server
  expect(sharedPage(uri)).toBe(address)
})
