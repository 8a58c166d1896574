import { onConnectivityChanged } from '../device/connectivity'
import { reportError } from '../report/report-error'
import { fail, ok, type Result } from '../result/result'
import { Cubit } from '../state/cubit'
import { Signal } from '../state/signal'
import { files } from '../storage/files'
import { preferences } from '../storage/preferences'
import { fetchFile } from '../transfer/fetch-file'
import { IsolateRunner } from '../transfer/isolate-runner'
import type { UnpackOrder } from './unpack'

interface ResourcePackOptions {
  /** The folder in the archive that counts; servers put others above and beside it. */
  folder: string
  /** Under which name the device keeps it; no other pack may have the same. */
  root: string
  /** Where the version on the device is remembered, for packs whose server tells one. */
  versionKey?: string
  /** How many bytes it may take unpacked. */
  maxSize?: number
}

interface CheckOptions {
  /** Fetches the pack although one is there. */
  isForceUpdate?: boolean
  /** The server's present version: the pack is fetched when the device has another. */
  version?: string | number | undefined
  /** Hears the share that has come, from 0 to 1; nothing while the server doesn't tell the size. */
  onProgress?: (share: number) => void
}

/** The files by their names in the pack; what `open` and `check` find. */
interface PackFiles {
  contents: ReadonlyMap<string, Blob>
  addresses: ReadonlyMap<string, string>
}

/**
 * A game's pictures and sounds, which a server sends as one archive and the device keeps. The browser may throw them
 * away at any time: whoever opens the game checks first.
 */
export class ResourcePack extends Cubit<PackFiles | undefined> {
  readonly #options: Required<Omit<ResourcePackOptions, 'versionKey'>> & { versionKey: string | undefined }
  readonly #progress = new Signal<number>()
  #opening: Promise<PackFiles> | undefined
  /** One check at a time: who comes back to a page that is still loading waits for the same pack. */
  #lastCheck: Promise<unknown> = Promise.resolve()

  constructor({ maxSize = 100_000_000, versionKey, ...options }: ResourcePackOptions) {
    super(undefined)
    this.#options = { maxSize, versionKey, ...options }
  }

  /**
   * Makes sure that the pack is on the device and opens it. A new one takes the old one's place when all of it is
   * there, never before. Fails with what the buyer reads.
   */
  async check(url: string, { onProgress, ...options }: CheckOptions = {}): Promise<Result<void, string>> {
    const stop = onProgress && this.#progress.listen(onProgress)
    const check = this.#lastCheck.then(() => this.#check(url, options))
    this.#lastCheck = check
    try {
      return await check
    } finally {
      stop?.()
    }
  }

  /** Whether the device has another version than this one, or none. */
  isNew(version: string | number): boolean {
    return !this.#options.versionKey || preferences.json(this.#options.versionKey) !== version
  }

  /** Finds what is on the device, without asking a server. */
  open(): Promise<PackFiles> {
    this.#opening ??= this.#find().catch((error) => {
      this.#opening = undefined
      reportError(error)
      this.emit(nothing)
      return nothing
    })
    return this.#opening
  }

  /** Where a file can be loaded from; nothing when the pack doesn't hold it, or hasn't been opened yet. */
  addressOf(name: string): string | undefined {
    return this.state?.addresses.get(name)
  }

  async read(name: string): Promise<Blob | undefined> {
    return (await this.open()).contents.get(name)
  }

  /** Every opening counts; comparing files would tell nothing. */
  protected override same(): boolean {
    return false
  }

  /** How the names of its files on the device begin. */
  get #place(): string {
    return `${this.#options.root}/${this.#options.folder}/`
  }

  async #find(): Promise<PackFiles> {
    const names = await files.list(this.#place)
    const found = await Promise.all(
      names.map(async (name) => [name.slice(this.#place.length), await files.read(name)] as const),
    )
    const contents = new Map(found.filter((file): file is [string, Blob] => file[1] !== undefined))
    const addresses = new Map([...contents].map(([name, file]) => [name, URL.createObjectURL(file)]))
    const opened = { contents, addresses }
    this.emit(opened)
    return opened
  }

  async #reopen(): Promise<void> {
    const old = this.state
    this.#opening = undefined
    await this.open()
    // Only now: until the new addresses are known, views show the old ones.
    for (const address of old?.addresses.values() ?? []) URL.revokeObjectURL(address)
  }

  async #check(url: string, { isForceUpdate = false, version }: CheckOptions): Promise<Result<void, string>> {
    const { versionKey } = this.#options
    try {
      const isOutdated = isForceUpdate || (version !== undefined && this.isNew(version))
      if (!isOutdated && (await files.list(this.#place)).length > 0) {
        await this.open()
        return ok(undefined)
      }
      const archive = await this.#download(url)
      if (!archive.ok) {
        const isOffline = archive.failure.kind === 'unreachable' || archive.failure.kind === 'timeout'
        return fail(isOffline ? offline : broken)
      }
      await this.#unpack(archive.value)
      if (versionKey && version !== undefined) preferences.set(versionKey, version)
      await this.#reopen()
      return ok(undefined)
    } catch (error) {
      reportError(error)
      return fail(broken)
    }
  }

  async #download(url: string) {
    const control = new AbortController()
    const stop = onConnectivityChanged((connection) => connection === 'none' && control.abort())
    const tell = (received: number, total: number) =>
      total > 0 && this.#progress.send(Math.min(1, received / total))
    try {
      return await fetchFile(url, tell, control.signal)
    } finally {
      stop()
    }
  }

  async #unpack(archive: Blob): Promise<void> {
    const { root, folder, maxSize } = this.#options
    /** Until it is whole. */
    const aside = `${root}-new`
    const worker = new Worker(new URL('./unpack-worker.ts', import.meta.url), { type: 'module' })
    try {
      await removeAll(aside)
      const order: UnpackOrder = { archive, folder, aside, maxSize }
      await new IsolateRunner<UnpackOrder, void>(worker, order).start()
      await files.move(aside, root)
    } catch (error) {
      await removeAll(aside)
      throw error
    }
  }
}

const nothing: PackFiles = { contents: new Map(), addresses: new Map() }

const offline = 'MẤT KẾT NỐI INTERNET'
const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

async function removeAll(folder: string): Promise<void> {
  for (const name of await files.list(`${folder}/`)) await files.remove(name)
}
