// Runs every check at once. Says little when all is well, and everything about what isn't.
import { exec } from 'node:child_process'
import { promisify } from 'node:util'

/** Commands of the installed packages: npm puts them on the path. */
const checks = {
  tests: 'vitest run --reporter=dot --silent=passed-only',
  'built module': 'node tools/check-build.js',
  types: 'tsc',
  'types of old browsers': 'tsc -p src',
  'format and lint': 'biome check --error-on-warnings --max-diagnostics=none',
  imports: 'node tools/check-imports.js',
}

const env = { ...process.env, [process.stdout.isTTY ? 'FORCE_COLOR' : 'NO_COLOR']: '1' }
const results = await Promise.all(Object.entries(checks).map(([name, command]) => passes(name, command)))
process.exitCode = results.every(Boolean) ? 0 : 1

/**
 * @param {string} name
 * @param {string} command
 */
async function passes(name, command) {
  const start = performance.now()
  // What hangs is ended, so that one gets to read how far it came.
  const options = { env, maxBuffer: Infinity, timeout: 30 * 60_000 }
  const { error, stdout } = await promisify(exec)(`exec ${command} 2>&1`, options).then(
    ({ stdout }) => ({ error: undefined, stdout }),
    (error) => ({ error, stdout: error.stdout }),
  )
  const seconds = ((performance.now() - start) / 1000).toFixed(1)
  console.log(error ? `✗ ${name}: ${command}\n\n${stdout}` : `✓ ${name} (${seconds} s)`)
  return !error
}
