import { jpegFromBase64 } from '../format/base64'
import { channel } from '../host/host'
import { isJsonObject } from '../json/json-object'
import { readList, readText } from '../json/readers'
import { pickPhotos } from './photos'

declare module '../host/contract' {
  interface HostCalls {
    /**
     * Opens the camera that finds the edges of a paper, and answers its photos in Base64, by the order in which they were
     * taken; null when the user took none. `type` 1 is for licences, of any number of pages, 0 for what proves who
     * somebody is; `paper_type` 0 for identity cards, 1 for passports, 2 for licences. The names of the photos hold
     * `image_file_name`, where there is one.
     */
    '/document-camera take'(
      argument: [{ type: number; paper_type: number; image_file_name: string | null }],
    ): { name: string; data: string }[] | null
  }
}

export interface Photo {
  name: string
  content: Blob
}

const native = channel('/document-camera')

const papers = {
  identityCard: { type: 0, paper_type: 0 },
  passport: { type: 0, paper_type: 1 },
  licence: { type: 1, paper_type: 2 },
}

/**
 * Lets the user photograph a paper, side by side or page by page; none when they think better of it. Without that camera
 * they choose the photos. Call it from a tap.
 */
export async function photographPaper(paper: keyof typeof papers, name?: string): Promise<readonly Photo[]> {
  const answer = await native.call('take', [{ ...papers[paper], image_file_name: name ?? null }])
  if (answer.ok) return readList(answer.value).flatMap(photoOf)
  if (answer.failure.kind !== 'notImplemented') return []
  const chosen = await pickPhotos({ source: 'gallery', isMultiple: true })
  return chosen.map((content) => ({ name: content.name, content }))
}

function photoOf(value: unknown): Photo[] {
  if (!isJsonObject(value)) return []
  const content = jpegFromBase64(readText(value.data))
  return content ? [{ name: readText(value.name), content }] : []
}
