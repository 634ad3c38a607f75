/*
 * Drives three choosers on the gallery page, for groups, apartments and communities. A button
 * opens a dialog, the pressed row shows the present choice, and tapping another row closes the
 * dialog and changes the text beside it. The steps build on each other, since the community check
 * needs the apartment chosen before it.
 */
import { expect, test } from '@playwright/test'

test('a chooser closes with the choice, and one apartment stands for its community', async ({ page }) => {
  await page.goto('/preview/gallery.html')
  const rows = page.getByRole('dialog').getByRole('button')
  const chosen = page.getByRole('dialog').getByRole('button', { pressed: true })

  // The groups are on their way for a while.
  await expect(async () => {
    // The tap is inside the retry, so each attempt opens the chooser afresh; the 500 ms limit
    // keeps a too early attempt short.
    await page.getByRole('button', { name: 'Choose a group' }).tap()
    await expect(chosen).toHaveText(['邻里互助'], { timeout: 500 })
  }).toPass()
  await rows.filter({ hasText: '宠物之家' }).tap()
  await expect(page.getByText('AssetDialog: 宠物之家')).toBeVisible()

  await page.getByRole('button', { name: 'Choose an apartment' }).tap()
  await expect(rows).toHaveCount(9)
  await rows.nth(3).tap()
  await expect(page.getByText('AssetDialog: apartment 9')).toBeVisible()

  // The chosen apartment is another one than the one that stands for its community.
  await page.getByRole('button', { name: 'Choose a community' }).tap()
  await expect(rows).toHaveText(['和风花园', '松林里', '月湾一号'])
  await expect(chosen).toHaveText(['和风花园'])
  await rows.nth(1).tap()
  await expect(page.getByText('AssetDialog: apartment 2')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
