/*
 * Takes a resident through the library pages, from searching to loans and cards, against replies
 * set on the phone fixture. Replies often repeat what was asked, such as the search word, the
 * category or the page, so the text on the screen shows which request it came from. Where timing
 * matters, the reply is a promise that the test resolves itself. Hand-overs from the native shell
 * come in between, and what is open has to outlive them.
 */
import { drag } from './finger'
import { expect, test } from './phone'
import { scan } from './scanner'
import { ok } from '@/core/mock/envelope'

/**
 * Serves both the search and the lists of the categories; the query tells them apart.
 */
const books = 'GET /users/library/book'
const renewal = 'POST /users/library/book/renewal'

test('a resident searches, changes the library, looks at a book and finds the results again', async ({ phone, page }) => {
  phone.backend(books, ({ query }) => {
    // 云之书 全部 0 stands for a search for 云 in all libraries, first page. A library code that is
    // absent or empty reads 全部.
    const title = `${query.get('name')}之书 ${query.get('libraryCode') || '全部'} ${query.get('page')}`
    return ok({ elements: [{ bookId: '7', title, libraryName: '分馆' }] })
  })
  await phone.open('/library', { caches: { book_search_history: '[{"name":"旧"}]' } })
  await page.getByRole('button', { name: '请输入书名' }).tap()
  await expect(page.getByRole('button', { name: '旧', exact: true })).toBeVisible()

  const field = page.getByPlaceholder('请输入书名')
  await field.fill('  ')
  await page.getByRole('button', { name: '图书搜索' }).tap()
  await phone.toast('请输入搜索内容')
  await field.fill('云 ')
  await field.press('Enter')
  await expect(page.getByText('云之书 全部 0')).toBeVisible()
  // The word was typed with a blank behind it, but is searched and remembered without it. The
  // newest word comes first.
  expect(JSON.parse(await phone.native((shell) => shell.caches.book_search_history))).toEqual([
    { name: '云' },
    { name: '旧' },
  ])

  await page.getByRole('button', { name: '全部', exact: true }).tap()
  await page.getByRole('button', { name: '松林分馆' }).tap()
  // A hand-over while the choice is open must not undo it: 完成 comes afterwards and still has to
  // apply 松林分馆. The results stay those of all libraries, as choosing one does not start a search.
  await phone.native((shell) => shell.handOver())
  await page.getByRole('button', { name: '完成' }).tap()
  await expect(page.getByRole('banner').getByRole('button', { name: '松林分馆' })).toBeVisible()
  await page.getByText('云之书 全部 0').tap()
  await expect(page.getByText('馆藏信息')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('云之书 全部 0')).toBeVisible()
  // Until the screens have slid into place they take no touch.
  await expect(page.locator('.screen')).toHaveCount(1)
  await expect(page.locator('.turn-off-enter-active')).toHaveCount(0)

  // The next page of another search would not continue these results.
  await field.fill('海')
  // The word in the field has changed without a search, so dragging on starts over at page 0 with
  // 海 and drops the old results.
  await drag(page, { x: 180, y: 560 }, { x: 180, y: 260 })
  await expect(page.getByText(/海之书 .+ 0/)).toBeVisible()
  await expect(page.getByText('云之书')).toHaveCount(0)
})

test('a lost category tells so in its own place', async ({ phone, page }) => {
  const categories = ['甲', '乙'].map((title) => ({ code: title, title }))
  phone.backend('GET /users/library/book/category', ok({ elements: categories }))
  // 甲 is shown first and fails; its error must not cover the books of 乙.
  phone.backend(books, ({ query }) => (query.get('categoryCode') === '甲' ? 'lost' : ok({ elements: [{ title: '乙书' }] })))
  await phone.open('/library/bookClassification')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await page.getByRole('button', { name: '乙' }).tap()
  await expect(page.getByText('乙书')).toBeVisible()
})

test('each category stays as far scrolled as it was left', async ({ phone, page }) => {
  const categories = [
    { code: 'a', title: '甲' },
    { code: 'b', title: '乙' },
  ]
  phone.backend('GET /users/library/book/category', ok({ elements: categories }))
  phone.backend(books, ({ query }) => {
    const titles = Array.from({ length: 20 }, (_, index) => `${query.get('categoryCode')}${index}`)
    return ok({ elements: titles.map((title) => ({ bookId: '1', title })), totalPages: 1 })
  })
  await phone.open('/library/bookClassification')
  await page.getByText('a19', { exact: true }).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: '乙' }).tap()
  // 甲 is left at its end and 乙 at its top, so one shared scroll position could not pass both
  // checks below. Opening a book and coming back must not disturb either.
  await page.getByText('b0', { exact: true }).tap()
  await expect(page.getByText('馆藏信息')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('b0', { exact: true })).toBeInViewport()
  await expect(page.locator('.screen')).toHaveCount(1)
  await page.getByRole('button', { name: '甲' }).tap()
  await expect(page.getByText('a19', { exact: true })).toBeInViewport()
  await expect(page.getByText('b0', { exact: true })).toBeHidden()
})

test('a card shows its number as a code, and back closes the code before the library', async ({ phone, page }) => {
  phone.backend('GET /users/library/card', ok({ elements: [{ cardNo: 'CARD-0042', borrowedNumber: 0 }] }))
  await phone.open('/library')
  await page.getByRole('button', { name: '查看二维码' }).tap()
  const picture = page.getByRole('dialog').locator('img')
  await expect(picture).toHaveAttribute('src', /^data:/)
  await phone.native((shell) => shell.handOver())
  // Reading the picture back proves that it holds the card's number, and that the hand-over has
  // left the dialog open.
  expect(await scan(picture)).toBe('CARD-0042')

  await phone.native((shell) => shell.pressBack())
  await expect(picture).toHaveCount(0)
  expect(await phone.called('finishView')).toHaveLength(0)
  await phone.native((shell) => shell.pressBack())
  expect(await phone.called('finishView')).toHaveLength(1)
})

test('a loan is renewed once, and a refusal says why', async ({ phone, page }) => {
  const loans = [
    { bookId: '1', title: '甲', cardNo: 'c', barcode: 'b1' },
    { bookId: '2', title: '乙', cardNo: 'c', barcode: 'b2' },
  ]
  phone.backend('GET /users/library/book/borrow/hold', ok({ elements: loans, totalPages: 1 }))
  const offer = 'GET /users/library/book/renewal'
  let answer = () => {}
  // Each enquiry replaces `answer`, so only the latest can be released. The days tell the loans
  // apart: 30 for b1, 14 for b2.
  phone.backend(offer, ({ query }) => {
    const days = ok({ remaintimes: '2', renewdays: query.get('barcode') === 'b1' ? 30 : 14 })
    return new Promise((resolve) => (answer = () => resolve(days)))
  })
  const answerEnquiry = async (count: number) => {
    await expect.poll(() => phone.sent(offer)).toHaveLength(count)
    answer()
  }
  phone.backend(renewal, { code: 'LIB_1', desc: '已被他人预约' })
  await phone.open('/currentBorrowing?cardNo=c')
  const renew = page.getByRole('button', { name: '续借' })
  await renew.first().tap()
  await renew.last().tap()
  // Both loans have been tapped, yet only one enquiry may be out. The 30 days that follow show
  // that it belongs to the first loan.
  await answerEnquiry(1)
  await expect(page.getByText('本次可续借30天')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByRole('heading', { name: '续借失败' })).toBeVisible()
  await expect(page.getByText('已被他人预约').first()).toBeVisible()

  // Months count from 0 here, so 5 is June and the message reads 6月7日.
  phone.backend(renewal, ok({ renewalExpireTime: new Date(2026, 5, 7).getTime() }))
  await phone.native((shell) => shell.pressBack())
  await renew.last().tap()
  await answerEnquiry(2)
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('归还日期已延长至2026年6月7日')).toBeVisible()
  // The refused renewal of b1 was sent once and is not repeated when b2 follows.
  expect(phone.sent(renewal).map(({ body }) => body.barcode)).toEqual(['b1', 'b2'])
})

test('who has left the loans hears that one was renewed', async ({ phone, page }) => {
  let answer = () => {}
  phone.backend(renewal, () => new Promise((resolve) => (answer = () => resolve(ok({ renewalExpireTime: 0 })))))
  await phone.open('/library')
  await page.getByRole('button', { name: '当前借阅' }).first().tap()
  await page.getByRole('button', { name: '续借' }).first().tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // The request has to be out before the back press, or there would be no answer to release.
  await expect.poll(() => phone.sent(renewal)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('我的借书证')).toBeInViewport()
  answer()
  await phone.toast('续借成功')
  // The late success may show a toast, but must not move the resident away from the library.
  await expect(page.getByText('我的借书证')).toBeInViewport()
})

test('lists and cards that fail to load say so, and a book without a number is left', async ({ phone, page }) => {
  phone.backend('GET /users/library/card', { code: 'SYS_0001', desc: '系统繁忙' })
  await phone.open('/library')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  // An empty list is a valid answer, so the retry button gives way to the text for residents
  // without a card.
  phone.backend('GET /users/library/card', ok({ elements: [] }))
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('您还没有借书证')).toBeVisible()
  await page.evaluate(() => (location.hash = '#/bookInfo'))
  await phone.toast('未找到该图书')
  // No screen of ours has opened it, so there is none to go back to.
  expect(await phone.called('finishView')).toHaveLength(1)
})

test('who has no card is told so, however the backend puts it', async ({ phone, page }) => {
  // This code has to count as having no card, while SYS_0001 in the test above leads to a retry
  // button.
  phone.backend('GET /users/library/card', { code: 'SYS_0070', desc: '暂无数据' })
  await phone.open('/library')
  await expect(page.getByText('您还没有借书证')).toBeVisible()
})
