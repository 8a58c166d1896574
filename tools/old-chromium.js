// Runs the browser's tests in the oldest Android web view that the README promises: `npm run test:old`, with files behind
// `--` those alone. It is built for Linux on x64, and unpacked at the first call.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'

const root = join(import.meta.dirname, '..')
const home = join(root, 'node_modules/.cache/chromium-111')
const command = join(home, 'start')
if (!existsSync(command)) unpack()

const words = ['vitest', 'run', '--project', 'browser', '--reporter=dot', '--silent=passed-only']
const { status } = spawnSync('npx', [...words, ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM: command },
})
process.exitCode = status ?? 1

function unpack() {
  const making = `${home}-${process.pid}`
  mkdirSync(making, { recursive: true })
  const install = ['install', '--ignore-scripts', '--no-audit', '--no-fund', '@sparticuz/chromium@111.0.0']
  execFileSync('npm', ['--prefix', making, ...install], { stdio: ['ignore', 'ignore', 'inherit'] })
  const files = join(making, 'node_modules/@sparticuz/chromium/bin')
  const contentOf = (/** @type {string} */ name) => brotliDecompressSync(readFileSync(join(files, name)))
  execFileSync('tar', ['x', '-C', making], { input: contentOf('swiftshader.tar.br') })
  writeFileSync(join(making, 'chromium'), contentOf('chromium.br'), { mode: 0o755 })
  // This build is a little older than the release, which knows color-mix().
  const start = '#!/bin/sh\nexec "$(dirname "$0")/chromium" --enable-blink-features=CSSColor4 "$@"\n'
  writeFileSync(join(making, 'start'), start, { mode: 0o755 })
  rmSync(join(making, 'node_modules'), { recursive: true })
  rmSync(home, { recursive: true, force: true })
  renameSync(making, home)
}
