import { expect, test } from './app.ts'

test('a message reaches the back end and is answered', async ({ page, backend }) => {
  await backend.signIn()
  await page.goto('/')
  await page.getByText('Say hello').click()
  await expect(page.getByText('You said: Hello')).toBeVisible()
})
