import { jpegFromBase64 } from '../format/base64'
import { channel, type HostFailure } from '../host/host'
import { isJsonObject } from '../json/json-object'
import { readList, readText } from '../json/readers'
import { mapResult, type Result } from '../result/result'

declare module '../host/contract' {
  interface HostCalls {
    /** The albums of the phone's photo library, the one of all photos first; an error while it may not be read. */
    '/photo-library albums'(): { id: string; name: string }[]
    /** The ids of an album's photos, in the library's order. */
    '/photo-library photos'(argument: [{ album: string }]): string[]
    /**
     * A photo as JPEG in Base64: upright, without what the camera noted, neither side longer than `size`. Null when the
     * phone doesn't have it, such as one that is kept on the net.
     */
    '/photo-library photo'(argument: [{ id: string; size: number }]): string | null
  }
  interface ModuleCalls {
    /** Photos or albums have come or gone. */
    '/photo-library changed'(): void
  }
}

export interface Album {
  id: string
  name: string
}

const native = channel('/photo-library')

/** The albums of the phone's photos. Browsers have none, nor have all apps: `notImplemented`. */
export async function fetchAlbums(): Promise<Result<readonly Album[], HostFailure>> {
  return mapResult(await native.call('albums'), (albums) =>
    readList(albums)
      .filter(isJsonObject)
      .map(({ id, name }) => ({ id: readText(id), name: readText(name) })),
  )
}

/** The ids of an album's photos. */
export async function fetchPhotoIds(album: string): Promise<readonly string[]> {
  const answer = await native.call('photos', [{ album }])
  return answer.ok ? readList(answer.value).map(readText) : []
}

/** A photo with sides of at most `size` pixels; nothing when the phone can't give it. */
export async function fetchPhoto(id: string, size: number): Promise<Blob | undefined> {
  const answer = await native.call('photo', [{ id, size }])
  return answer.ok ? jpegFromBase64(readText(answer.value)) : undefined
}

export const onPhotosChanged = (listener: () => void) =>
  native.listen('changed', () => {
    listener()
    return null
  })
