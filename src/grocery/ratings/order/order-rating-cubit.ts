import type { Notice } from '@/grocery/base/core/notices'
import { trackOrderRatingPopup } from '@/grocery/base/tracking/order-rating-events'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import {
  fetchOrderRatingDetail,
  type OrderRatingDetail,
  saveOrderRating,
  uploadImage,
} from './order-rating-api'
import {
  chooseStar,
  type RatingSections,
  type RatingSubject,
  rateProduct,
  sectionsOf,
  toggleComment,
  writeSection,
} from './rating-sections'

export interface OrderRatingState {
  /** The buyer waits for the form, or for the rating to be sent. */
  isLoading: boolean
  form?: OrderRatingDetail
  sections: RatingSections
  photos: readonly RatingPhoto[]
}

export interface RatingPhoto {
  file: File
  status: 'loading' | 'success' | 'failure'
  /** Where it has been stored. */
  url?: string
}

/** What the buyer tells of an order. */
export class OrderRatingCubit extends Cubit<OrderRatingState> {
  /** What didn't work. */
  readonly failures = new Signal<Omit<Notice, 'type'>>()
  readonly #orderNumber: string

  constructor(orderNumber: string) {
    super({ isLoading: true, sections: sectionsOf(), photos: [] })
    this.#orderNumber = orderNumber
  }

  /** The stars that were chosen before count in any case. */
  async load(totalStars = 0): Promise<void> {
    this.#set({ isLoading: true })
    const answer = await fetchOrderRatingDetail(this.#orderNumber)
    if (answer.ok) this.#set({ isLoading: false, form: answer.value, sections: sectionsOf(answer.value) })
    else this.#set({ isLoading: false })
    this.choose('general', totalStars)
  }

  choose(subject: RatingSubject, star: number): void {
    this.#set({ sections: chooseStar(this.state.sections, subject, star) })
  }

  toggleComment(subject: RatingSubject, place: number): void {
    this.#set({ sections: toggleComment(this.state.sections, subject, place) })
  }

  rateProduct(place: number, star: number): void {
    this.#set({ sections: rateProduct(this.state.sections, place, star) })
  }

  /** Adds photos and stores them side by side; one that is there already stays as it is. */
  async uploadImages(files: readonly File[]): Promise<void> {
    const { photos } = this.state
    const added = files.filter((file) => !photos.some((photo) => isSameFile(photo.file, file)))
    this.#set({ photos: [...photos, ...added.map((file) => ({ file, status: 'loading' as const }))] })
    await Promise.all(added.map((file) => this.#upload(file)))
  }

  removeImage(file: File): void {
    this.#set({ photos: this.state.photos.filter((photo) => photo.file !== file) })
  }

  /** Photos that couldn't be stored are left out. True when the rating has arrived. */
  async save(comment: string): Promise<boolean> {
    this.#set({ isLoading: true })
    const { sections, photos } = this.state
    const orderNumber = this.#orderNumber
    const answer = await saveOrderRating({
      orderNumber,
      comment,
      images: photos.flatMap(({ url }) => url ?? []),
      sections: {
        general: writeSection(sections, 'general'),
        station: writeSection(sections, 'station'),
        product: writeSection(sections, 'product'),
      },
    })
    this.#set({ isLoading: false })
    trackOrderRatingPopup({ name: answer.ok ? 'success' : 'data_error', orderNumber })
    if (!answer.ok)
      this.failures.send({ title: 'Gửi đánh giá không thành công', message: 'Thử gửi lại lần nữa bạn nhé' })
    return answer.ok
  }

  async #upload(file: File): Promise<void> {
    const url = await uploadImage(file)
    this.#set({
      photos: this.state.photos.map((photo) => {
        if (photo.file !== file) return photo
        return url === undefined ? { file, status: 'failure' } : { file, status: 'success', url }
      }),
    })
    if (url === undefined)
      this.failures.send({ title: 'Tải ảnh lên thất bại', message: 'Vui lòng thử lại sau bạn nhé' })
  }

  #set(change: Partial<OrderRatingState>): void {
    this.emit({ ...this.state, ...change })
  }
}

/** Each time a photo is picked, it comes as another object. */
const isSameFile = (one: File, other: File) =>
  one.name === other.name && one.size === other.size && one.lastModified === other.lastModified
