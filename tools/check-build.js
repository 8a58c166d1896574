// Builds the module with its sandbox and opens the first screen of every wing, and a page of every utility, as the
// native app does: under the README's policy.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './chromium.js'

const readme = readFileSync(join(import.meta.dirname, '../README.md'), 'utf8')
const policy = /^Content-Security-Policy: (.+)$/m.exec(readme)?.[1] ?? "default-src 'none'"

/** Routes whose screens the module doesn't have. */
const opensNothing = ['lending', 'cash-loan']

const outDir = mkdtempSync(join(tmpdir(), 'module-'))
await build({ mode: 'sandbox', logLevel: 'warn', build: { outDir, emptyOutDir: true } })
/** @type {import('vite').Plugin} */
const underPolicy = {
  name: 'under-policy',
  configurePreviewServer: ({ middlewares }) => {
    middlewares.use((request, response, next) => {
      if (request.url?.startsWith('/index.html')) response.setHeader('Content-Security-Policy', policy)
      next()
    })
  },
}
const server = await preview({ build: { outDir }, preview: { port: 0 }, plugins: [underPolicy] })
const sandbox = `${server.resolvedUrls?.local[0]}sandbox/`
const browser = await chromium.launch({ executablePath: findChromium() })
try {
  const screens = await inBrowserOfItsOwn(knownScreens)
  /** @type {string[]} */
  const faults = []
  const openNext = async () => {
    for (let next = screens.pop(); next; next = screens.pop()) {
      const screen = next
      faults.push(...(await inBrowserOfItsOwn((page) => faultsOf(page, screen))))
    }
  }
  await Promise.all([openNext(), openNext(), openNext(), inBrowserOfItsOwn(linkCard)])
  if (faults.length > 0) throw new Error(`The built module has faults:\n${faults.join('\n')}`)
} finally {
  await browser.close()
  await server.close()
  rmSync(outDir, { recursive: true })
}

/**
 * Hands over a page that shares nothing with the others. The worker that answers requests in the sandbox serves all pages
 * of a browser, and may let one page answer for another: when that one is closed meanwhile, the answer never comes.
 *
 * @template T
 * @param {(page: import('playwright').Page) => Promise<T>} use
 */
async function inBrowserOfItsOwn(use) {
  const context = await browser.newContext({ locale: 'vi-VN', viewport: { width: 1280, height: 900 } })
  const page = await context.newPage()
  const result = await use(page)
  // Chromium can crash when a browser is closed whose worker still answers a request: leaving the page ends them first.
  await page.goto('about:blank')
  await context.close()
  return result
}

/**
 * Links an international card: the gateway that looks at the device before has to be reached under the policy.
 *
 * @param {import('playwright').Page} page
 */
async function linkCard(page) {
  const gateway = 'https://device.cards.example/'
  await page.route(`${gateway}**`, (route) => route.fulfill({ body: '' }))
  const link = 'https://zorvo.example/tirsel/bankLink'
  await page.goto(`${sandbox}?${new URLSearchParams({ route: 'tirsel', link })}`)
  const module = page.frameLocator('iframe[title="Module"]')
  const tap = (/** @type {string} */ name) => module.getByRole('button', { name, exact: true }).last().click()
  await tap('Thêm tài khoản liên kết')
  await tap('Visa')
  await module.getByPlaceholder('Nhập số ở mặt trước thẻ').fill('4111111111111111')
  await module.getByPlaceholder('Nhập mã bảo mật').fill('123')
  await module.getByPlaceholder('Nhập họ và tên').fill('NGUYEN THI MAI')
  await module.getByLabel('Ngày hết hạn').click()
  await tap('Đồng ý')
  const isReached = page.waitForRequest((request) => request.url().startsWith(gateway))
  await Promise.all([isReached, tap('Tiếp tục')])
}

/**
 * What the sandbox offers: each wing's route, and of the utilities the first link to every service.
 *
 * @param {import('playwright').Page} page
 */
async function knownScreens(page) {
  await page.goto(sandbox)
  const valuesOf = (/** @type {string} */ options) =>
    page.locator(options).evaluateAll((found) => found.map((option) => option.getAttribute('value') ?? ''))
  await page.getByLabel('Known deep links').waitFor()
  const routes = await valuesOf('optgroup[label="Wings"] option')
  const links = (await valuesOf('select[aria-label="Known deep links"] optgroup option')).map((value) => {
    const [route = '', link = ''] = value.split(' ')
    return { route, link }
  })
  const services = new Map(
    links
      .filter(({ route }) => route === 'bilvo')
      .toReversed()
      .map((screen) => [new URL(screen.link).pathname.split('/').slice(0, 3).join('/'), screen]),
  )
  if (routes.length === 0 || services.size === 0) throw new Error('The sandbox offers nothing to open')
  return [
    ...routes.filter((route) => !opensNothing.includes(route)).map((route) => ({ route })),
    ...services.values(),
  ]
}

/**
 * Opens a screen and answers what went wrong.
 *
 * @param {import('playwright').Page} page
 * @param {{ route: string, link?: string }} screen
 */
async function faultsOf(page, screen) {
  /** @type {string[]} */
  const faults = []
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message))
  page.on('console', (message) => {
    if (message.text().includes('Content Security Policy')) faults.push(message.text())
  })
  try {
    await page.goto(`${sandbox}?${new URLSearchParams(screen)}`)
    const module = page.frameLocator('iframe[title="Module"]').locator('[data-page]')
    // A link may open a page above the wing's home, which is hidden then.
    await module.getByText(/\p{L}/u).filter({ visible: true }).first().waitFor()
  } catch (error) {
    faults.push(String(error))
  }
  return faults.map((fault) => `${screen.route} ${screen.link ?? ''}: ${fault}`)
}
