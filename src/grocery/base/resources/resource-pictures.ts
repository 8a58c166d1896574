import { download } from '@/platform/http/download'
import { reportError } from '@/platform/report/report-error'
import { fail, ok, type Result } from '@/platform/result/result'
import { files } from '@/platform/storage/files'
import { readZip } from './read-zip'

/** The folder in an archive that counts; servers put others above and beside it. */
const packFolder = 'wheel_resources'
const root = 'og-resources'
/** Where an archive is unpacked until it is whole. */
const aside = 'og-resources-new'

/**
 * Makes sure that a game's pictures are on the device; a forced update fetches them anew and keeps the old ones until
 * the new are complete. Fails with what the buyer reads.
 */
export async function checkResource(
  url: string,
  { isForceUpdate = false } = {},
): Promise<Result<void, string>> {
  forgetPictures()
  try {
    if (!isForceUpdate && (await files.list(`${root}/${packFolder}/`)).length > 0) return ok(undefined)
    const archive = await download(url)
    if (!archive.ok) {
      const isOffline = archive.failure.kind === 'unreachable' || archive.failure.kind === 'timeout'
      return fail(isOffline ? offline : broken)
    }
    await unpack(archive.value)
    return ok(undefined)
  } catch (error) {
    reportError(error)
    return fail(broken)
  }
}

/** The address of a picture from the pack; nothing when the pack doesn't hold it. */
export async function getImage(name: string): Promise<string | undefined> {
  const known = pictures.get(name)
  if (known) return known
  const file = isSound(name)
    ? await files.read(`${root}/${packFolder}/${name}`).catch(() => undefined)
    : undefined
  if (!file) return undefined
  const address = pictures.get(name) ?? URL.createObjectURL(file)
  pictures.set(name, address)
  return address
}

const offline = 'MẤT KẾT NỐI INTERNET'
const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

const pictures = new Map<string, string>()

function forgetPictures(): void {
  for (const address of pictures.values()) URL.revokeObjectURL(address)
  pictures.clear()
}

async function unpack(archive: Blob): Promise<void> {
  for (const name of await files.list(`${aside}/`)) await files.remove(name)
  for (const entry of await readZip(archive)) {
    const place = `/${entry.name}`.indexOf(`/${packFolder}/`)
    if (place < 0) continue
    const name = entry.name.slice(place)
    if (!isSound(name)) throw new TypeError(`The archive writes outside of its folder: ${entry.name}`)
    await files.write(`${aside}/${name}`, await entry.read())
  }
  await files.move(aside, root)
}

/** Names that climb out of the folder are nobody's pictures. */
const isSound = (name: string) => name.split(/[\\/]/).every((part) => part !== '..' && part !== '.')
