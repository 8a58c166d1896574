import { readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * Adds the licences of the fonts to those that Vite writes: it looks for scripts alone.
 *
 * @returns {import('vite').Plugin}
 */
export const fontLicenses = () => ({
  name: 'font-licenses',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const files = Object.values(bundle).flatMap((file) =>
        file.type === 'asset' ? file.originalFileNames : [],
      )
      const packages = new Set(files.map((name) => /.*node_modules\/(@fontsource\/[\w-]+)/.exec(name)?.[1]))
      const licenses = bundle['licenses.md']
      if (licenses?.type !== 'asset') return
      for (const name of packages) {
        if (name) licenses.source += `\n## ${name}\n\n${textOf(name)}`
      }
    },
  },
})

/** @param {string} name */
const textOf = (name) => readFileSync(join(import.meta.dirname, '../node_modules', name, 'LICENSE'), 'utf8')
