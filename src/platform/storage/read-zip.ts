/** One file of an archive. */
export interface ZipEntry {
  name: string
  read(): Promise<Blob>
}

/**
 * Lists the files of a zip archive; folders have no entry of their own. Anything else throws, and so does reading more
 * than `maxSize` bytes in all: a small archive can hold more than the phone does.
 */
export async function readZip(archive: Blob, { maxSize }: { maxSize: number }): Promise<readonly ZipEntry[]> {
  const data = new DataView(await archive.arrayBuffer())
  const end = findEnd(data)
  const count = data.getUint16(end + 10, true)
  const entries: ZipEntry[] = []
  const budget = { left: maxSize }
  let at = data.getUint32(end + 16, true)
  for (let index = 0; index < count; index++) {
    if (data.getUint32(at, true) !== 0x02014b50) throw new TypeError('The archive is broken')
    const method = data.getUint16(at + 10, true)
    const size = data.getUint32(at + 20, true)
    const nameLength = data.getUint16(at + 28, true)
    const start = data.getUint32(at + 42, true)
    const name = new TextDecoder().decode(new Uint8Array(data.buffer, at + 46, nameLength))
    if (!name.endsWith('/'))
      entries.push({ name, read: () => unpack(archive, data, { start, size, method }, budget) })
    at += 46 + nameLength + data.getUint16(at + 30, true) + data.getUint16(at + 32, true)
  }
  return entries
}

interface Place {
  start: number
  size: number
  method: number
}

async function unpack(
  archive: Blob,
  data: DataView,
  { start, size, method }: Place,
  budget: { left: number },
): Promise<Blob> {
  // The lengths here may differ from those in the directory.
  const content = start + 30 + data.getUint16(start + 26, true) + data.getUint16(start + 28, true)
  const packed = archive.slice(content, content + size)
  if (method !== 0 && method !== 8)
    throw new TypeError(`The archive is packed in a way that nobody reads: ${method}`)
  // The directory tells how much will come out, but nothing keeps it from lying.
  const counted = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(chunk, to) {
      budget.left -= chunk.byteLength
      if (budget.left < 0) throw new RangeError('The archive holds more than it may')
      to.enqueue(chunk)
    },
  })
  const unpacked =
    method === 0 ? packed.stream() : packed.stream().pipeThrough(new DecompressionStream('deflate-raw'))
  return new Response(unpacked.pipeThrough(counted)).blob()
}

/** The directory's end stands last, before a comment of up to 64 kilobytes. */
function findEnd(data: DataView): number {
  for (let at = data.byteLength - 22; at >= Math.max(0, data.byteLength - 22 - 0xffff); at--) {
    if (data.getUint32(at, true) === 0x06054b50) return at
  }
  throw new TypeError('This is no archive')
}
