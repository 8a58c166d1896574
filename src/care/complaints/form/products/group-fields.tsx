/*
 * Draws the form for one reason of a claim and keeps none of its data: the group comes in from the
 * parent, and each field reports its change through `onChange`. Faults are worked out while
 * rendering, and only for a group that has been checked. The claimed products go to a list of
 * their own, which replaces the whole map on each change. Whether that list is unfolded is the
 * only state held here.
 */
import { useState } from 'react'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { Icon } from '@/common/ui/media/icon'
import { LongTextField } from '../../../base/ui/long-text-field'
import { SelectField } from '../../../base/ui/select-field'
import type { ClaimProduct, ClaimReason } from '../../base/claim-group'
import { PhotoStrip, usualPhotos } from '../../photos/photo-strip'
import { type DraftGroup, faultsOf, isQuantityWrong } from './draft-groups'
import { FaultText } from './fault-text'
import { ProductQuantity } from './product-quantity'

/**
 * `onChooseProducts` decides two things at once. Without it the button for adding products is
 * gone, and the rows of the claimed ones can't be removed either.
 */
interface GroupFieldsProps {
  group: DraftGroup
  /** Those that no other group has. */
  reasons: readonly ClaimReason[]
  /** One for each product of a large order. */
  mostPhotos: number
  /** Without it the order has a single product to claim. */
  onChooseProducts?: (() => void) | undefined
  /**
   * Gets just the field that changed, such as `{ detail }`, for the parent to merge into its
   * group. A key that is present with `undefined` counts as a change too: `reason` comes that way
   * when no reason has the chosen key.
   */
  onChange: (change: Partial<DraftGroup>) => void
  onRemove: () => void
}

/** A reason of a claim with its products, photos and words, to be filled in. */
export function GroupFields({
  group,
  reasons,
  mostPhotos,
  onChooseProducts,
  onChange,
  onRemove,
}: GroupFieldsProps) {
  const { reason, claimed, photos, detail, isChecked } = group
  // Until the group is checked there are no faults, so an untouched form shows no errors.
  // Afterwards they follow from the group on each render, and a message goes away as soon as its
  // field is put right.
  const faults = isChecked ? faultsOf(group) : {}
  return (
    <section aria-label="Lý do khiếu nại" className="relative flex flex-col gap-24 p-16">
      <button
        type="button"
        aria-label="Xóa lý do khiếu nại"
        onClick={onRemove}
        className="absolute top-0 right-0 p-12 text-muted"
      >
        <Icon name="clear" />
      </button>
      <SelectField
        label="Lý do khiếu nại *"
        hint="Chọn lý do"
        sheetTitle="Lý do"
        options={reasons.map(({ id, name, note }) => ({ key: String(id), text: name, note }))}
        chosen={reason && { key: String(reason.id), text: reason.name }}
        onChoose={({ key }) => onChange({ reason: reasons.find(({ id }) => String(id) === key) })}
        error={faults.reason}
      />
      <div>
        <h3 className="mb-16">
          Sản phẩm bị ảnh hưởng <Star />
        </h3>
        {onChooseProducts && (
          <button type="button" onClick={onChooseProducts} className="block w-full">
            <DashedBorderContainer
              color={faults.products ? 'var(--color-brand-line)' : 'var(--color-line-strong)'}
              dashLength={4}
              radius={4}
              width="100%"
              height={40}
            >
              <span
                className={`flex size-full items-center justify-center gap-8 ${faults.products ? 'bg-brand-tint' : ''}`}
              >
                <Icon name="addCircle" className="size-20" />
                Thêm sản phẩm
              </span>
            </DashedBorderContainer>
          </button>
        )}
        <FaultText>{faults.products}</FaultText>
        {claimed.size > 0 && (
          <ClaimedProducts
            claimed={claimed}
            isChecked={isChecked}
            isFixed={!onChooseProducts}
            onChange={(claimed) => onChange({ claimed })}
          />
        )}
      </div>
      <div>
        <h3 className="mb-8">
          <b>Hình ảnh</b> {(!reason || reason.needsPhoto) && <Star />} (Tối đa {usualPhotos} hình)
        </h3>
        <p className="mb-8 text-warning">
          Anh/chị vui lòng chụp rõ hiện trạng sản phẩm cần hỗ trợ (số lượng, tình trạng hư hỏng, trọng
          lượng,...).
        </p>
        <PhotoStrip photos={photos} onChange={(photos) => onChange({ photos })} most={mostPhotos} />
        <FaultText>{faults.photos}</FaultText>
      </div>
      <LongTextField
        label="Thông tin chi tiết"
        labelClassName="font-bold"
        placeholder="Bạn muốn khiếu nại điều gì về sản phẩm?"
        maxLength={1000}
        value={detail}
        onChange={(detail) => onChange({ detail })}
      />
    </section>
  )
}

/**
 * Marks what has to be filled in. The photo heading has it while no reason is chosen, too, and
 * loses it only for a reason that needs no photo.
 */
const Star = () => <span className="text-brand">*</span>

interface ClaimedProductsProps {
  /**
   * Maps each product to its claimed quantity. The keys are the product objects themselves, so two
   * lines with equal content stay apart, and a copy of a product wouldn't find its entry.
   */
  claimed: DraftGroup['claimed']
  isChecked: boolean
  /** None of them can be taken away. */
  isFixed: boolean
  /**
   * Takes a new map in place of the old one; the one passed in is never altered.
   */
  onChange: (claimed: DraftGroup['claimed']) => void
}

/**
 * Folded, it shows the first `few` products: of 5 claimed, 2 are seen and the button offers 3
 * more. Changing a quantity keeps a row where it is, since setting a key that a map already has
 * doesn't move it.
 */
function ClaimedProducts({ claimed, isChecked, isFixed, onChange }: ClaimedProductsProps) {
  // Lost when the last product is removed, as the parent then drops this list; products added
  // later start out folded.
  const [isExpanded, setIsExpanded] = useState(false)
  // Compares by identity, so only the very line that was removed goes, even if another looks the
  // same.
  const without = (product: ClaimProduct) => new Map([...claimed].filter(([other]) => other !== product))
  return (
    <div className="mt-12 rounded-4 border border-line">
      <ul className="flex flex-col gap-12 p-12">
        {[...claimed].slice(0, isExpanded ? undefined : few).map(([product, quantity], place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a product may stand in two lines without ids
          <li key={place}>
            <div className="flex items-center gap-8">
              <span className="size-40 shrink-0 overflow-hidden rounded-4">
                <FramedImage ratio="ZvdsImage11" sizeWidth={40} imageUrl={product.imageUrl} />
              </span>
              <span className="line-clamp-2 min-w-0 grow">{product.name}</span>
              <ProductQuantity
                product={product}
                value={quantity}
                onChange={(value) => onChange(new Map(claimed).set(product, value))}
                onRemove={isFixed ? undefined : () => onChange(without(product))}
              />
            </div>
            <FaultText>
              {isChecked && isQuantityWrong(quantity, product) && 'Số lượng sản phẩm không hợp lệ.'}
            </FaultText>
          </li>
        ))}
      </ul>
      {claimed.size > few && (
        <button
          type="button"
          aria-expanded={isExpanded}
          onClick={() => setIsExpanded(!isExpanded)}
          className="flex w-full items-center justify-center gap-4 border-t border-line py-8 text-muted"
        >
          {isExpanded ? 'Thu gọn' : `Xem thêm ${claimed.size - few} sản phẩm`}
          <KeyboardArrowIcon isUp={isExpanded} size={16} />
        </button>
      )}
    </div>
  )
}

/** Shown before the buyer asks for all. */
const few = 2
