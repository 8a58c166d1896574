// Builds the module with its sandbox and opens a route in it, as the native app does, under the README's policy.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './chromium.js'

const readme = readFileSync(join(import.meta.dirname, '../README.md'), 'utf8')
const policy = /^Content-Security-Policy: (.+)$/m.exec(readme)?.[1] ?? "default-src 'none'"

const outDir = mkdtempSync(join(tmpdir(), 'module-'))
await build({ mode: 'sandbox', logLevel: 'warn', build: { outDir, emptyOutDir: true } })
const server = await preview({ build: { outDir }, preview: { port: 0 } })
const browser = await chromium.launch({ executablePath: findChromium() })
try {
  const page = await browser.newPage({ locale: 'vi-VN', viewport: { width: 1280, height: 900 } })
  /** @type {Error[]} */
  const errors = []
  page.on('pageerror', (error) => errors.push(error))
  await page.route(/\/index\.html$/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, headers: { ...response.headers(), 'content-security-policy': policy } })
  })
  await page.goto(`${server.resolvedUrls?.local[0]}sandbox/?route=online_grocery`)
  await page.frameLocator('iframe').locator('[data-page]').getByText(/\p{L}/u).first().waitFor()
  if (errors.length > 0) throw new AggregateError(errors, 'The module opened, but not without errors')
} finally {
  await browser.close()
  await server.close()
  rmSync(outDir, { recursive: true })
}
