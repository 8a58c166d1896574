// Installs what is missing: the packages and, with --browser, a Chromium. Needs nothing but Node itself.
import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { findChromium } from './chromium.js'

const root = join(import.meta.dirname, '..')

if (!hasPackages()) run('npm', 'ci', '--no-audit', '--no-fund')
if (process.argv.includes('--browser')) needChromium()

/** Whether node_modules holds what the lock file asks for; what is made for other systems may be missing. */
function hasPackages() {
  const found = packagesIn('node_modules/.package-lock.json')
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional, devOptional }]) =>
      path === '' || (found[path] ? found[path].version === version : optional || devOptional),
  )
}

/**
 * @param {string} name
 * @returns {Record<string, { version: string, optional?: boolean, devOptional?: boolean }>}
 */
function packagesIn(name) {
  const file = join(root, name)
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {}
}

function needChromium() {
  const chromium = findChromium()
  if (chromium && existsSync(chromium)) return
  if (chromium) fail(`CHROMIUM names ${chromium}, which doesn't exist.`)
  if (!existsSync('/usr/bin/apt-get')) {
    fail('The tests run in Chromium. Install it, or say where it is: CHROMIUM=/path/to/chromium npm test')
  }
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo']
  const apt = [...asRoot, 'env', 'DEBIAN_FRONTEND=noninteractive', 'apt-get', '--quiet=2']
  run(...apt, 'update')
  run(...apt, 'install', '--yes', '--no-install-recommends', 'chromium-headless-shell')
}

/** @param {string[]} command */
function run(...command) {
  const [program = '', ...words] = command
  console.log(`> ${command.join(' ')}`)
  try {
    execFileSync(program, words, { cwd: root, stdio: 'inherit' })
  } catch {
    fail(`This failed: ${command.join(' ')}`)
  }
}

/**
 * @param {string} reason
 * @returns {never}
 */
function fail(reason) {
  console.error(reason)
  process.exit(1)
}
