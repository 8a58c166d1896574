import { files } from '../storage/files'
import { readZip } from '../storage/read-zip'

export interface UnpackOrder {
  archive: Blob
  /** The folder in the archive that counts, wherever it lies in it. */
  folder: string
  /** Where its files go. */
  aside: string
  /** How many bytes they may take. */
  maxSize: number
}

/** Unpacks one folder of an archive. */
export async function unpack({ archive, folder, aside, maxSize }: UnpackOrder): Promise<void> {
  for (const entry of await readZip(archive, { maxSize })) {
    const place = `/${entry.name}`.indexOf(`/${folder}/`)
    const name = entry.name.slice(place)
    if (place < 0 || !isSound(name)) continue
    await files.write(`${aside}/${name}`, typed(name, await entry.read()))
  }
}

/** Names that climb out of the folder are nobody's files. */
const isSound = (name: string) => name.split(/[\\/]/).every((part) => part !== '..' && part !== '.')

/** Browsers find out what other pictures are, but not these. */
const typed = (name: string, file: Blob) =>
  name.endsWith('.svg') ? new Blob([file], { type: 'image/svg+xml' }) : file
