import { download } from '@/platform/http/download'
import { reportError } from '@/platform/report/report-error'
import { fail, ok, type Result } from '@/platform/result/result'
import { files } from '@/platform/storage/files'
import { readZip } from '@/platform/storage/read-zip'

interface ResourcePackOptions {
  /** The folder in the archive that counts; servers put others above and beside it. */
  folder: string
  /** Under which name the device keeps it; no other pack may have the same. */
  root: string
  /** How many bytes it may take unpacked. */
  maxSize?: number
}

/** A game's pictures and sounds, which a server sends as one archive and the device keeps. */
export class ResourcePack {
  readonly #options: Required<ResourcePackOptions>
  readonly #addresses = new Map<string, string>()

  constructor({ maxSize = 100_000_000, ...options }: ResourcePackOptions) {
    this.#options = { maxSize, ...options }
  }

  /**
   * Makes sure that the pack is on the device; a forced update fetches it anew and keeps the old one until the new is
   * complete. Fails with what the buyer reads.
   */
  async check(url: string, { isForceUpdate = false } = {}): Promise<Result<void, string>> {
    this.#forgetAddresses()
    const { root, folder } = this.#options
    try {
      if (!isForceUpdate && (await files.list(`${root}/${folder}/`)).length > 0) return ok(undefined)
      const archive = await download(url)
      if (!archive.ok) {
        const isOffline = archive.failure.kind === 'unreachable' || archive.failure.kind === 'timeout'
        return fail(isOffline ? offline : broken)
      }
      await this.#unpack(archive.value)
      return ok(undefined)
    } catch (error) {
      reportError(error)
      return fail(broken)
    }
  }

  /** Where a file of the pack can be loaded from; nothing when the pack doesn't hold it. */
  async addressOf(name: string): Promise<string | undefined> {
    const known = this.#addresses.get(name)
    if (known) return known
    const { root, folder } = this.#options
    const file = isSound(name)
      ? await files.read(`${root}/${folder}/${name}`).catch(() => undefined)
      : undefined
    if (!file) return undefined
    const address = this.#addresses.get(name) ?? URL.createObjectURL(file)
    this.#addresses.set(name, address)
    return address
  }

  #forgetAddresses(): void {
    for (const address of this.#addresses.values()) URL.revokeObjectURL(address)
    this.#addresses.clear()
  }

  async #unpack(archive: Blob): Promise<void> {
    const { root, folder, maxSize } = this.#options
    /** Until it is whole. */
    const aside = `${root}-new`
    await removeAll(aside)
    try {
      for (const entry of await readZip(archive, { maxSize })) {
        const place = `/${entry.name}`.indexOf(`/${folder}/`)
        if (place < 0) continue
        const name = entry.name.slice(place)
        if (!isSound(name)) throw new TypeError(`The archive writes outside of its folder: ${entry.name}`)
        await files.write(`${aside}/${name}`, await entry.read())
      }
      await files.move(aside, root)
    } catch (error) {
      await removeAll(aside)
      throw error
    }
  }
}

const offline = 'MẤT KẾT NỐI INTERNET'
const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

async function removeAll(folder: string): Promise<void> {
  for (const name of await files.list(`${folder}/`)) await files.remove(name)
}

/** Names that climb out of the folder are nobody's files. */
const isSound = (name: string) => name.split(/[\\/]/).every((part) => part !== '..' && part !== '.')
