/**
 * Larger things by name: pictures, sounds, unpacked archives, cached answers. Names may hold slashes; they are
 * keys, not paths.
 */
export const files = {
  read: (name: string) => run<Blob | undefined>('readonly', (store) => store.get(name)),
  write: (name: string, content: Blob) =>
    run('readwrite', (store) => store.put(content, name)).then(() => {}),
  remove: (name: string) => run('readwrite', (store) => store.delete(name)).then(() => {}),

  /** The names that begin with the given text. */
  list: (start = '') =>
    run<IDBValidKey[]>('readonly', (store) =>
      store.getAllKeys(IDBKeyRange.bound(start, `${start}\uffff`)),
    ).then((keys) => keys.map(String)),

  /**
   * Puts everything below one name in the place of everything below another, as one change: readers see the old
   * files or the new ones, never half of each.
   */
  async move(from: string, to: string): Promise<void> {
    const names = await files.list(`${from}/`)
    const contents = await Promise.all(names.map((name) => files.read(name)))
    const old = await files.list(`${to}/`)
    await run('readwrite', (store) => {
      for (const name of old) store.delete(name)
      names.forEach((name, index) => {
        store.put(contents[index], to + name.slice(from.length))
        store.delete(name)
      })
      return undefined
    })
  },
}

let database: Promise<IDBDatabase> | undefined

function open(): Promise<IDBDatabase> {
  database ??= new Promise((resolve, reject) => {
    const opening = indexedDB.open('zorvo-files', 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore('files')
    opening.onsuccess = () => resolve(opening.result)
    opening.onerror = () => {
      database = undefined
      reject(opening.error)
    }
  })
  return database
}

async function run<T>(
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<T> | undefined,
): Promise<T> {
  const transaction = (await open()).transaction('files', mode)
  const asked = work(transaction.objectStore('files'))
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(asked?.result as T)
    transaction.onabort = () => reject(transaction.error)
  })
}
