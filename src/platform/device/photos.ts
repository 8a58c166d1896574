import { channel } from '../host/host'
import { after } from '../time/timer'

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
  // A field outside of the page may be cleared away while the buyer chooses, and the photos with it.
  input.hidden = true
  document.body.append(input)
  const photos = new Promise<readonly File[]>((resolve) => {
    const chooseNone = () => resolve([])
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = chooseNone
    if (!isIos()) {
      input.click()
      // Who touches the page again has no chooser before it.
      if (!tellsOfNone())
        after(3000, () => addEventListener('pointerdown', chooseNone, { once: true, capture: true }))
      return
    }
    try {
      // Once the app has been asked for something, iOS no longer takes a click for the buyer's.
      input.showPicker()
    } catch {
      // The tap was too long ago: the next one does it.
      chooseNone()
    }
  })
  return photos.finally(() => input.remove())
}

/** Chromium tells since 113 that nothing was chosen; it knows `linear()` since then, too. */
const tellsOfNone = () => CSS.supports('animation-timing-function', 'linear(0, 1)')

const isIos = () => CSS.supports('-webkit-touch-callout', 'none')

/** Puts a picture into the phone's gallery; false when it couldn't, or wasn't allowed to. */
export async function savePhoto(name: string, content: Blob): Promise<boolean> {
  const answer = await native.call('save', [{ name, data: await base64Of(content) }])
  return answer.ok && answer.value === true
}

function base64Of(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}
