/*
 * Holds the two notices that take a listing's place, one for a list without goods and one for a
 * failed load, both drawn by `NothingFound`. The second takes the fields of the failure state as
 * its props.
 */
import { gender } from '../core/grocery-shared'
import { NothingFound } from '../ui/nothing-found'
import type { FeedListingLoadFailure } from './product-listing-bloc'

export const ProductListingEmpty = () => (
  <NothingFound
    image="img_mascot_error"
    title="Grelby đang cập nhật hàng hóa"
    message={`${gender()} hãy trở lại sau để không bỏ lỡ những ưu đãi hấp dẫn nhé.`}
  />
)

interface ProductListingErrorProps extends Omit<FeedListingLoadFailure, 'kind'> {
  onTapButton: () => void
}

/**
 * An empty image or button text falls back like a missing one, because of `||`. An empty title or
 * description is kept, since `??` replaces only null and undefined.
 */
export const ProductListingError = ({
  errorInfo,
  errorButtonText = 'Thử lại',
  onTapButton,
}: ProductListingErrorProps) => (
  <NothingFound
    image="img_mascot_error"
    imageUrl={errorInfo?.image || undefined}
    title={errorInfo?.title ?? 'Không tải được dữ liệu'}
    message={errorInfo?.description ?? 'Thử lại sau bạn nhé'}
    buttonText={errorButtonText || 'Thử lại'}
    onPressed={onTapButton}
  />
)
