import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** The Chromium that tests and measurements run in: the one in CHROMIUM, else the first on PATH. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync)
}

// The one without windows comes first: tests need half the processor time in it.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]
