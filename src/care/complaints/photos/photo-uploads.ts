import { ofBuyer } from '@/common/session/buyer'
import { reportError } from '@/platform/report/report-error'
import { Cubit } from '@/platform/state/cubit'
import type { Evidence } from '../base/claim-group'
import { uploadPhoto } from './upload-photo'

/** A photo that the buyer chose or took for a claim. */
export interface ClaimPhoto {
  /** Tells it from all others: some phones call every photo "image.jpg". */
  id: string
  file: Blob
  /** Shows it from the phone. */
  url: string
}

export interface Upload {
  photo: ClaimPhoto
  status: 'waiting' | 'uploading' | 'uploaded' | 'failed'
  /** By what a claim names it, once it is uploaded. */
  evidence?: Evidence
}

/** Uploads photos, two at a time. It goes on when a form is left; another form finds there what is done. */
class PhotoUploads extends Cubit<readonly Upload[]> {
  constructor() {
    super([])
  }

  find(id: string): Upload | undefined {
    return this.state.find(({ photo }) => photo.id === id)
  }

  /** Uploads a photo, unless that is done or under way. One that failed is tried again. */
  upload(photo: ClaimPhoto): void {
    const known = this.find(photo.id)
    if (!known) this.update((uploads) => [...uploads, { photo, status: 'waiting' }])
    else if (known.status === 'failed') this.#change(photo, { status: 'waiting' })
    this.#startNext()
  }

  #startNext(): void {
    const next = this.state.find(({ status }) => status === 'waiting')
    const running = this.state.filter(({ status }) => status === 'uploading').length
    if (next && running < mostAtOnce) void this.#send(next.photo)
  }

  async #send(photo: ClaimPhoto): Promise<void> {
    this.#change(photo, { status: 'uploading' })
    try {
      const answer = await uploadPhoto(photo.file)
      this.#change(photo, answer.ok ? { status: 'uploaded', evidence: answer.value } : { status: 'failed' })
    } catch (error) {
      reportError(error)
      this.#change(photo, { status: 'failed' })
    }
    this.#startNext()
  }

  /** Does nothing for a photo whose buyer has left. */
  #change(photo: ClaimPhoto, change: Omit<Upload, 'photo'>): void {
    this.update((uploads) =>
      uploads.map((upload) => (upload.photo.id === photo.id ? { photo, ...change } : upload)),
    )
  }
}

const mostAtOnce = 2

export const photoUploads = ofBuyer(new PhotoUploads())

/** Takes a photo into a claim and begins to upload it. `id` is the photo library's, where it comes from there. */
export function addPhoto(file: Blob, id = `photo ${++count}`): ClaimPhoto {
  const photo = photoUploads.find(id)?.photo ?? { id, file, url: URL.createObjectURL(file) }
  photoUploads.upload(photo)
  return photo
}

let count = 0

/** By what a claim names its photos, once all are uploaded. */
export const evidencesOf = (photos: readonly ClaimPhoto[]): readonly Evidence[] =>
  photos.flatMap(({ id }) => photoUploads.find(id)?.evidence ?? [])

/** Why a claim with these photos can't be sent yet. */
export function photoProblem(
  photos: readonly ClaimPhoto[],
  stillUploading = 'Có hình ảnh đang được tải lên. Xin vui lòng chờ trong giây lát.',
): string | undefined {
  const uploads = photos.map(({ id }) => photoUploads.find(id)?.status ?? 'failed')
  if (uploads.includes('failed'))
    return 'Có hình ảnh chưa tải lên được. Xin vui lòng tải lại hoặc xoá hình ảnh đó.'
  return uploads.every((status) => status === 'uploaded') ? undefined : stillUploading
}
