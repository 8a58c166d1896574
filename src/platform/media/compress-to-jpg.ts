import { reportError } from '../report/report-error'
import { IsolateRunner } from '../transfer/isolate-runner'

export interface LargePhoto {
  photo: Blob
  maxSize: number
}

/**
 * A photo in at most `maxSize` bytes, as far as its quality allows; one that is small enough stays as it is. Nothing for
 * a file that is no picture. The work is done beside the page, which goes on answering the buyer.
 */
export async function compressToJpg(
  photo: Blob,
  maxSize = Number.POSITIVE_INFINITY,
): Promise<Blob | undefined> {
  if (photo.size < maxSize) return photo
  const worker = new Worker(new URL('./jpg-worker.ts', import.meta.url), { type: 'module' })
  try {
    return await new IsolateRunner<LargePhoto, Blob | undefined>(worker, { photo, maxSize }).start()
  } catch (error) {
    reportError(error)
    return undefined
  }
}
