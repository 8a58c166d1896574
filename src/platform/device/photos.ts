import { channel } from '../host/host'

declare module '../host/contract' {
  interface HostCalls {
    /** Puts a picture, in Base64, into the gallery; true when that went well. */
    '/photos save'(argument: [{ name: string; data: string }]): boolean
  }
}

const native = channel('/photos')

interface PhotoRequest {
  /** The camera takes one photo at a time. */
  source: 'camera' | 'gallery'
  isMultiple?: boolean
}

/** Lets the user take or choose photos; none when they think better of it. Call it from a tap. */
export function pickPhotos({ source, isMultiple = false }: PhotoRequest): Promise<readonly File[]> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.multiple = isMultiple && source === 'gallery'
  if (source === 'camera') input.capture = 'environment'
  return new Promise((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  })
}

/** Puts a picture into the phone's gallery; false when it couldn't, or wasn't allowed to. */
export async function savePhoto(name: string, content: Blob): Promise<boolean> {
  const data = await base64Of(content)
  const answer = await native.call('save', [{ name, data }])
  if (answer.ok) return answer.value === true
  if (answer.failure.kind !== 'notImplemented') return false
  const link = document.createElement('a')
  link.href = URL.createObjectURL(content)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return true
}

function base64Of(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}
