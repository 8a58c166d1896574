import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { sandboxFiles } from './sandbox/sandbox-files.js'
import { findChromium } from './tools/chromium.js'
import { checkChunks, chunks } from './tools/chunks.js'
import { firstScreenAhead, firstScreenStyles } from './tools/first-screen.js'
import { fontLicenses } from './tools/font-licenses.js'
import { readSettings, tellMissingSettings } from './tools/settings.js'

export default defineConfig({
  plugins: [
    react(),
    tailwindcss(),
    sandboxFiles(),
    checkChunks(),
    firstScreenStyles(),
    firstScreenAhead(),
    fontLicenses(),
    tellMissingSettings(process.env.SETTINGS_FILE),
  ],
  resolve: {
    alias: { '@': `${import.meta.dirname}/src`, sandbox: `${import.meta.dirname}/sandbox` },
  },
  define: { __SETTINGS__: readSettings(process.env.SETTINGS_FILE) },
  build: {
    target: ['chrome111', 'safari16.4'],
    modulePreload: { polyfill: false },
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      // What the home loads by a tap, other pages bring with them.
      checks: { ineffectiveDynamicImport: false },
      input: ['index.html'],
      output: { codeSplitting: { groups: chunks } },
    },
  },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          include: ['{src,sandbox,tools}/**/*.test.ts'],
          setupFiles: ['sandbox/testing/test-in-node.ts'],
          environment: 'node',
          // A busy machine takes its time here, too.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          unstubEnvs: true,
          // A zone of their own is only taken back where there was one before.
          env: { TZ: 'Asia/Ho_Chi_Minh' },
        },
      },
      {
        extends: true,
        // A package found only while tests run would reload them.
        optimizeDeps: { entries: ['src/main.tsx'] },
        test: {
          name: 'browser',
          include: ['{src,sandbox}/**/*.test.tsx'],
          setupFiles: ['sandbox/testing/test-screen.ts'],
          // A busy machine draws late.
          testTimeout: 60_000,
          // They pass without it; a frame that a starved machine drops shouldn't stop a landing.
          retry: 1,
          expect: { poll: { timeout: 15_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 375, height: 812 },
            provider: playwright({
              launchOptions: { executablePath: findChromium() },
              contextOptions: { hasTouch: true, locale: 'vi-VN', timezoneId: 'Asia/Ho_Chi_Minh' },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
})
