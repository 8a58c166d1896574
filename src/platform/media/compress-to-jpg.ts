import { reportError } from '../report/report-error'
import { IsolateRunner } from '../transfer/isolate-runner'

export interface LargePhoto extends Look {
  photo: Blob
  maxSize: number
}

interface Look {
  /** From 0 to 1, which it is without one. */
  quality?: number
  /** Width and height: a larger photo is made smaller until one of them is reached. */
  enough?: readonly [number, number]
}

/**
 * A photo in at most `maxSize` bytes, as far as its quality allows; one that is small enough stays as it is. Nothing for
 * a file that is no picture. The work is done beside the page, which goes on answering the buyer.
 */
export async function compressToJpg(
  photo: Blob,
  maxSize = Number.POSITIVE_INFINITY,
): Promise<Blob | undefined> {
  return photo.size < maxSize ? photo : writeJpg(photo, maxSize)
}

/**
 * The same for a photo that mustn't leave the phone as it is: written anew it is a JPEG, stands upright and no longer
 * tells where it was taken. It takes about as much room as before; a small drawing or screenshot needs more as a JPEG.
 */
export const rewriteAsJpg = (photo: Blob, maxSize: number, look?: Look): Promise<Blob | undefined> =>
  writeJpg(photo, Math.min(maxSize, Math.max(photo.size, legible)), look)

const legible = 500_000

async function writeJpg(photo: Blob, maxSize: number, look?: Look): Promise<Blob | undefined> {
  const worker = new Worker(new URL('./jpg-worker.ts', import.meta.url), { type: 'module' })
  try {
    return await new IsolateRunner<LargePhoto, Blob | undefined>(worker, { photo, maxSize, ...look }).start()
  } catch (error) {
    reportError(error)
    return undefined
  }
}
