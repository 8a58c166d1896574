/*
 * Lets the buyer rate an order as a whole and then its station and products. All choices live in
 * the cubit: a tap calls it, and its new state redraws the bars, the comments on offer and the
 * product rows. Which comments and products appear depends on the level that belongs to a
 * section's stars. Comments and products are addressed by their place in the list, since ids may
 * be missing and products may repeat.
 */
import type { ReactNode } from 'react'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { OrderRatingBar } from '@/grocery/base/ui/order-rating-bar'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { capitalize } from '@/platform/format/text'
import { useBloc } from '@/platform/state/use-bloc'
import type { OrderRatingCubit } from './order-rating-cubit'
import { RatingComment } from './rating-comment'
import { levelOf, type RatingLevel, type RatingSubject } from './rating-sections'

/** The stars of the order; once they are chosen, those of the station and the products, too. */
export const OrderRatingCard = ({ cubit }: { cubit: OrderRatingCubit }) => {
  const { sections } = useBloc(cubit)
  // Empty while the product section has no level or its level names no products; the block for
  // single products is then left out.
  const products = levelOf(sections.product)?.products ?? []
  return (
    <div className="divide-y divide-line">
      <RatingBarWithTitle cubit={cubit} subject="general" title="Đánh giá tổng quan" />
      {sections.general.star !== undefined && (
        <>
          <RatingBarWithTitle cubit={cubit} subject="station" title="Điểm nhận hàng" icon="icon24_store" />
          <RatingBarWithTitle
            cubit={cubit}
            subject="product"
            title="Chất lượng sản phẩm"
            icon="icon24_fresh_food"
          >
            {products.length > 0 && (
              <RatedProducts
                products={products}
                onRatingChanged={(place, star) => cubit.rateProduct(place, star)}
              />
            )}
          </RatingBarWithTitle>
        </>
      )}
    </div>
  )
}

interface RatingBarWithTitleProps {
  /**
   * Each bar listens to it directly and picks out its own section.
   */
  cubit: OrderRatingCubit
  /**
   * Selects the section to read and is passed back with each choice, so the three bars can share
   * this component.
   */
  subject: RatingSubject
  title: string
  /**
   * Without one the title is set in bold, as for the order as a whole.
   */
  icon?: NameImage
  /**
   * Stands below the comments; the product section puts its single products here.
   */
  children?: ReactNode
}

function RatingBarWithTitle({ cubit, subject, title, icon, children }: RatingBarWithTitleProps) {
  const section = useBloc(cubit).sections[subject]
  // Before stars are chosen there may be no level, and the row of comments is not drawn at all.
  const comments = levelOf(section)?.comments ?? []
  return (
    <section aria-label={title} className="py-12">
      <h3 className={`flex items-center justify-center gap-8 ${icon ? '' : 'font-bold'}`}>
        {icon && <ZVResourceImage image={icon} width={24} height={24} />}
        {title}
      </h3>
      <OrderRatingBar
        rating={section.star}
        onRatingChanged={(star) => cubit.choose(subject, star)}
        className="py-12"
      />
      {comments.length > 0 && (
        <SidewaysList className="gap-8 px-16 pb-4">
          {comments.map(({ name, isSelected = false }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: ids may be missing
            <li key={place} className="shrink-0">
              <RatingComment
                text={name}
                isSelected={isSelected}
                onTap={() => cubit.toggleComment(subject, place)}
              />
            </li>
          ))}
        </SidewaysList>
      )}
      {children}
    </section>
  )
}

interface RatedProductsProps {
  /**
   * Products as the level holds them, each with stars of its own.
   */
  products: RatingLevel['products']
  /**
   * The place counts from 0 in the list given here, so this list must not be filtered or sorted on
   * the way, or the stars would go to another product.
   */
  onRatingChanged: (place: number, star: number) => void
}

/**
 * Rows are keyed by place because two of them may hold the same product, each to be rated by
 * itself.
 */
const RatedProducts = ({ products, onRatingChanged }: RatedProductsProps) => (
  <div className="mx-16 mt-12 rounded-8 bg-surface p-12">
    <h4 className="text-body">{capitalize(genderTitle())} chia sẻ thêm về sản phẩm bị vấn đề</h4>
    <ul className="mt-12 flex flex-col gap-12">
      {products.map(({ image, productName, star }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold the same product twice
        <li key={place} aria-label={productName} className="flex items-center gap-8">
          <GroceryPicture
            url={image}
            width={40}
            height={40}
            className="shrink-0 rounded-4 bg-white"
            placeholder={<ZVResourceImage image="image_default" width={40} height={40} />}
          />
          <span className="line-clamp-2 min-w-0 grow text-12">{productName}</span>
          <div className="shrink-0">
            <OrderRatingBar
              size="small"
              rating={star}
              onRatingChanged={(chosen) => onRatingChanged(place, chosen)}
            />
          </div>
        </li>
      ))}
    </ul>
  </div>
)
