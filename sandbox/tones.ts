interface Tone {
  /** In hertz; several of them follow one another. */
  pitches: readonly number[]
  /** How long each lasts, in seconds. */
  length: number
}

/** A plain sound for packs that need one: each tone fades away as that of a plucked string does. */
export function playTones({ pitches, length }: Tone): Blob {
  const rate = 22050
  const each = Math.round(rate * length)
  const samples = new Int16Array(each * pitches.length)
  for (const [index, pitch] of pitches.entries()) {
    for (let at = 0; at < each; at++) {
      const fading = (1 - at / each) ** 2
      samples[index * each + at] = 12000 * fading * Math.sin((2 * Math.PI * pitch * at) / rate)
    }
  }
  const head = new DataView(new ArrayBuffer(44))
  const write = (place: number, text: string) => {
    for (const [index, letter] of [...text].entries()) head.setUint8(place + index, letter.charCodeAt(0))
  }
  write(0, 'RIFF')
  head.setUint32(4, 36 + samples.byteLength, true)
  write(8, 'WAVEfmt ')
  head.setUint32(16, 16, true)
  head.setUint16(20, 1, true)
  head.setUint16(22, 1, true)
  head.setUint32(24, rate, true)
  head.setUint32(28, rate * 2, true)
  head.setUint16(32, 2, true)
  head.setUint16(34, 16, true)
  write(36, 'data')
  head.setUint32(40, samples.byteLength, true)
  return new Blob([head, samples], { type: 'audio/wav' })
}
