import { after } from '../time/timer'

/**
 * Larger things by name: pictures, sounds, unpacked archives, cached answers. Names may hold slashes; they are
 * keys, not paths.
 */
export const files = {
  async read(name: string): Promise<Blob | undefined> {
    const file = await run<KeptFile | Blob | undefined>('readonly', (store) => store.get(name))
    // Earlier builds kept whole Blobs.
    return !file || file instanceof Blob ? file : new Blob([file.bytes], { type: file.type })
  },

  async write(name: string, content: Blob): Promise<void> {
    const file: KeptFile = { bytes: await content.arrayBuffer(), type: content.type }
    await run('readwrite', (store) => store.put(file, name))
  },

  async remove(name: string): Promise<void> {
    await run('readwrite', (store) => store.delete(name))
  },

  /** The names that begin with the given text. */
  async list(start = ''): Promise<string[]> {
    const names = await run('readonly', (store) => store.getAllKeys(startingWith(start)))
    return names.map(String)
  },

  /**
   * Puts a file, or all below a name, in the place of what another name holds, as one change: readers see the old
   * files or the new ones, never half of each. Nothing happens when there is nothing to move.
   */
  async move(from: string, to: string): Promise<void> {
    await run('readwrite', (store) => {
      const names = store.getAllKeys(startingWith(from))
      const contents = store.getAll(startingWith(from))
      contents.onsuccess = () => {
        const moved = names.result
          .map((name, index) => ({ rest: String(name).slice(from.length), content: contents.result[index] }))
          .filter(({ rest }) => rest === '' || rest.startsWith('/'))
        if (moved.length === 0) return
        for (const name of [to, from]) {
          store.delete(name)
          store.delete(startingWith(`${name}/`))
        }
        for (const { rest, content } of moved) store.put(content, to + rest)
      }
      return contents
    })
  },
}

/** iOS refuses whole Blobs where a web view has no lasting storage. */
interface KeptFile {
  bytes: ArrayBuffer
  type: string
}

const startingWith = (start: string) => IDBKeyRange.bound(start, `${start}\uffff`)

let database: Promise<IDBDatabase> | undefined

function open(): Promise<IDBDatabase> {
  database ??= new Promise((resolve, reject) => {
    const opening = indexedDB.open('zorvo-files', 1)
    // Some browsers' storage never answers: whoever wants a file goes on without it. A late answer still counts.
    after(5000, () => reject(new Error('The storage doesn’t answer')))
    opening.onupgradeneeded = () => opening.result.createObjectStore('files')
    opening.onsuccess = () => {
      database = Promise.resolve(opening.result)
      // iOS takes the connection away from a module that was long in the background.
      opening.result.onclose = () => {
        database = undefined
      }
      resolve(opening.result)
    }
    opening.onerror = () => {
      database = undefined
      reject(opening.error)
    }
  })
  return database
}

async function run<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const transaction = (await open()).transaction('files', mode)
  const asked = work(transaction.objectStore('files'))
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(asked.result)
    transaction.onabort = () => reject(transaction.error)
  })
}
