// Runs the browser's tests in WebKit (WebKitGTK on Linux), the engine of the iPhone's web views.
//
// Once, on Debian:  apt-get install webkit2gtk-driver xvfb xauth
//                   localedef -i vi_VN -f UTF-8 vi_VN.UTF-8      (else the browser's language is "C")
//                   npm install --no-save webdriverio @vitest/browser-webdriverio@4.1.12      (the version of vitest)
// Then:             npx vitest run --config tools/webkit/vitest.config.js [files]
//
// All take 25 minutes. Touches are made by script: tests that need a real tap or fling, snapping, two fingers or a
// composing keyboard fail.
import { spawn } from 'node:child_process'
import { defineBrowserProvider } from '@vitest/browser'
import { WebdriverBrowserProvider } from '@vitest/browser-webdriverio'
import { defineConfig } from 'vitest/config'
import { remote } from 'webdriverio'
import base from '../../vite.config.js'

const port = Number(process.env.WEBKIT_PORT ?? 6100 + Math.floor(Math.random() * 800))

class WebKit extends WebdriverBrowserProvider {
  /** @type {import('node:child_process').ChildProcess | undefined} */
  driver

  constructor(project, options) {
    super(project, options)
    const press =
      (count) =>
      async (_, selector, options = {}) => {
        const point = await this.pointOf(selector, options)
        let finger = this.browser.action('pointer').move({ ...point, duration: 0 })
        for (let times = 0; times < count; times++) finger = finger.down().up()
        await finger.perform(true)
      }
    project.browser.registerCommand('__vitest_click', press(1))
    project.browser.registerCommand('__vitest_dblClick', press(2))
    project.browser.registerCommand('__vitest_fill', async (_, selector, text) => {
      const fill = () =>
        this.browser.execute(
          (selector, text) => {
            const field = document.querySelector(selector)
            field?.focus()
            // What a dialog still covers takes no text.
            if (!field || document.activeElement !== field) return false
            if (['range', 'date', 'time', 'color'].includes(field.type)) {
              Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text)
              for (const type of ['input', 'change']) field.dispatchEvent(new Event(type, { bubbles: true }))
              return true
            }
            if (field.select) field.select()
            else getSelection()?.selectAllChildren(field)
            document.execCommand(text ? 'insertText' : 'delete', false, text)
            return true
          },
          selector,
          text,
        )
      for (const end = Date.now() + 1000; !(await fill()); )
        if (Date.now() > end) throw new Error(`Can’t reach ${selector}`)
    })
  }

  // The tests ask Chromium for touches and for what a keyboard composes.
  async getCDPSession() {
    const send = async (method, params = {}) => {
      if (method === 'Input.insertText')
        await this.browser.execute(
          (text) => void document.execCommand('insertText', false, text),
          params.text,
        )
      else if (method === 'Input.dispatchTouchEvent')
        await this.browser.execute((params) => {
          const frame = document.querySelector('iframe[data-vitest]')
          const tests = frame?.contentWindow ?? window
          tests.makeTouch(params)
        }, params)
      else throw new Error(`WebKit has no ${method}`)
    }
    return { send, on() {}, once() {}, off() {} }
  }

  /** Where to press: waits, as playwright does, until the element rests and nothing covers it. */
  async pointOf(selector, { position, timeout = 1_000, force = false }) {
    for (let end = Date.now() + timeout, tries = 0; ; tries++) {
      const point = await this.browser.executeAsync(
        (selector, position, isForced, tries, answer) => {
          const element = document.querySelector(selector.replace(/^>>>/, ''))
          if (!element) return answer({ why: 'it is gone' })
          if (!isForced && element.closest(':disabled, [aria-disabled=true]'))
            return answer({ why: 'disabled' })
          const seen = element.getBoundingClientRect()
          const isInView = (r) => r.y >= 0 && r.x >= 0 && r.bottom <= innerHeight && r.right <= innerWidth
          const block = ['center', 'end', 'start'][tries % 3]
          if (tries % 4 === 3 || !isInView(seen))
            element.scrollIntoView({ block, inline: 'center', behavior: 'instant' })
          const before = element.getBoundingClientRect()
          let frames = 0
          const look = () => {
            if (frames++ < 4) return parent.requestAnimationFrame(look)
            const r = element.getBoundingClientRect()
            if (r.x !== before.x || r.y !== before.y || !r.width || !r.height) return answer({ why: 'moves' })
            const x = Math.floor(r.x + (position?.x ?? r.width / 2))
            const y = Math.floor(r.y + (position?.y ?? r.height / 2))
            const hit = document.elementFromPoint(x, y)
            const label = element.closest('label') ?? element.labels?.[0]
            const isHit =
              hit &&
              (element.contains(hit) ||
                label?.contains(hit) ||
                (hit.contains(element) && getComputedStyle(element).display === 'contents'))
            answer(isHit || isForced ? { x, y } : { why: `covered by ${hit?.outerHTML.slice(0, 200)}` })
          }
          // Those of the tests' frame may be held by a test.
          look()
        },
        selector,
        position,
        force,
        tries,
      )
      if (!point.why) return { x: point.x, y: point.y }
      // The test's frame looks for it anew.
      if (point.why === 'it is gone' || Date.now() > end)
        throw new Error(`Can’t reach ${selector}: ${point.why}`)
    }
  }

  async openBrowser() {
    if (this.browser) return this.browser
    this.driver = spawn(
      'xvfb-run',
      ['-a', '-s', '-screen 0 1400x1200x24', 'WebKitWebDriver', `--port=${port}`],
      {
        stdio: 'ignore',
        detached: true,
        env: {
          ...process.env,
          TZ: 'Asia/Ho_Chi_Minh',
          LANG: 'vi_VN.UTF-8',
          LIBGL_ALWAYS_SOFTWARE: '1',
          WEBKIT_DISABLE_DMABUF_RENDERER: '1',
        },
      },
    )
    process.on('exit', () => this.endDriver())
    for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => this.endDriver())
    for (let tries = 0; ; tries++) {
      const isUp = await fetch(`http://127.0.0.1:${port}/status`).then(
        () => true,
        () => false,
      )
      if (isUp) break
      if (tries > 100) throw new Error('WebKitWebDriver did not start')
      await new Promise((done) => setTimeout(done, 200))
    }
    this.browser = await remote({
      logLevel: 'silent',
      hostname: '127.0.0.1',
      port,
      capabilities: {
        'wdio:enforceWebDriverClassic': true,
        pageLoadStrategy: 'none',
        'webkitgtk:browserOptions': {
          binary: '/usr/lib/x86_64-linux-gnu/webkit2gtk-4.1/MiniBrowser',
          args: ['--automation', '--javascript-can-open-windows-automatically=true'],
        },
      },
    })
    await this.browser.setWindowSize(1000, 1100)
    return this.browser
  }

  // The window only has to be larger: the tests' frame gets the phone's size.
  async setViewport({ width, height }) {
    const isInFrame = this.isIframeSwitched()
    await this.switchToMainFrame()
    await this.browser?.execute(
      (width, height) => {
        const box = document.querySelector('iframe[data-vitest]')?.parentElement
        if (box) box.style.cssText = `width: ${width}px; height: ${height}px`
      },
      width,
      height,
    )
    if (isInFrame) await this.switchToTestFrame()
  }

  async close() {
    await super.close().catch(() => {})
    this.endDriver()
  }

  endDriver() {
    try {
      if (this.driver?.pid) process.kill(-this.driver.pid)
    } catch {
      // It has ended.
    }
    this.driver = undefined
  }
}

const { test, ...rest } = base
const browserTests = test.projects.find((project) => project.test.name === 'browser')

export default defineConfig({
  ...rest,
  root: `${import.meta.dirname}/../..`,
  optimizeDeps: browserTests.optimizeDeps,
  test: {
    ...browserTests.test,
    setupFiles: [...browserTests.test.setupFiles, 'tools/webkit/setup.js'],
    retry: 0,
    browser: {
      enabled: true,
      headless: false,
      ui: false,
      screenshotFailures: false,
      viewport: { width: 375, height: 812 },
      provider: defineBrowserProvider({
        name: 'webdriverio',
        supportedBrowser: ['webkit'],
        options: {},
        providerFactory: (project) => new WebKit(project, {}),
      }),
      instances: [{ browser: 'webkit' }],
    },
  },
})
