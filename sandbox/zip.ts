/** An archive of packed files by their names. Nobody here reads the checksums, so they are left out. */
export async function zip(contents: Record<string, string | Blob>): Promise<Blob> {
  const parts: BlobPart[] = []
  const directory: BlobPart[] = []
  let place = 0
  for (const [name, content] of Object.entries(contents)) {
    const file = new Blob([content])
    const packing = file.stream().pipeThrough(new CompressionStream('deflate-raw'))
    const packed = await new Response(packing).blob()
    const title = new TextEncoder().encode(name)
    const common = [20, 0, 8, 0, 0, [0], [packed.size], [file.size], title.length, 0]
    const local = numbers([0x04034b50], ...common)
    parts.push(local, title, packed)
    directory.push(numbers([0x02014b50], 20, ...common, 0, 0, 0, [0], [place]), title)
    place += local.length + title.length + packed.size
  }
  const list = new Blob(directory)
  const count = Object.keys(contents).length
  return new Blob([...parts, list, numbers([0x06054b50], 0, 0, count, count, [list.size], [place], 0)])
}

/** Numbers of two bytes, or of four where they stand in brackets. */
function numbers(...values: (number | number[])[]): Uint8Array<ArrayBuffer> {
  return new Uint8Array(
    values.flatMap((value) => {
      const [number = 0, length] = Array.isArray(value) ? [value[0], 4] : [value, 2]
      return Array.from({ length }, (_, index) => (number >>> (8 * index)) & 0xff)
    }),
  )
}
