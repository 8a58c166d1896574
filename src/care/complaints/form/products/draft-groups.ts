import type { ClaimGroup, ClaimProduct, ClaimReason, NewClaimGroup } from '../../base/claim-group'
import { type ClaimPhoto, evidencesOf, photoProblem } from '../../photos/photo-uploads'

/** A reason that the buyer is writing down, with the products that it concerns. */
export interface DraftGroup {
  id: number
  reason?: ClaimReason
  /** How many of each product; 0 while its field is empty. */
  claimed: ReadonlyMap<ClaimProduct, number>
  photos: readonly ClaimPhoto[]
  detail: string
  /** Its faults are shown: the buyer has wanted to go on. */
  isChecked: boolean
}

/** Where nothing else can be claimed, the one product is chosen. */
export function newGroup(products: readonly ClaimProduct[]): DraftGroup {
  const [first, second] = products
  return {
    id: ++count,
    claimed: new Map(first && !second ? [[first, first.quantity]] : []),
    photos: [],
    detail: '',
    isChecked: false,
  }
}

let count = 0

/** What is left of an order's products, in what quantity, when some have been claimed. */
export function openProducts(
  products: readonly ClaimProduct[],
  claimedGroups: readonly ClaimGroup[],
): readonly ClaimProduct[] {
  const claimed = new Map<string, number>()
  for (const { productId, quantity } of claimedGroups.flatMap(({ products }) => products))
    claimed.set(productId, (claimed.get(productId) ?? 0) + quantity)
  return products.flatMap((product) => {
    // A product may stand in several lines, one of them a gift.
    const taken = Math.min(claimed.get(product.productId) ?? 0, product.quantity)
    claimed.set(product.productId, (claimed.get(product.productId) ?? 0) - taken)
    const quantity = product.quantity - taken
    return quantity > 0 ? [{ ...product, quantity }] : []
  })
}

const othersOf = (groups: readonly DraftGroup[], group: DraftGroup) =>
  groups.filter(({ id }) => id !== group.id)

/** Each reason stands once in a claim. */
export const reasonsFor = (
  group: DraftGroup,
  groups: readonly DraftGroup[],
  reasons: readonly ClaimReason[],
): readonly ClaimReason[] =>
  reasons.filter(({ id }) => othersOf(groups, group).every(({ reason }) => reason?.id !== id))

/** The products that stand under another reason. */
export const takenFrom = (group: DraftGroup, groups: readonly DraftGroup[]): ReadonlySet<ClaimProduct> =>
  new Set(othersOf(groups, group).flatMap(({ claimed }) => [...claimed.keys()]))

interface GroupFaults {
  reason?: string | undefined
  products?: string | undefined
  photos?: string | undefined
}

/** What is missing in a group, by the part that lacks it. Quantities stand for themselves: see `isQuantityWrong`. */
export const faultsOf = ({ reason, claimed, photos }: DraftGroup): GroupFaults => ({
  reason: reason ? undefined : 'Bạn chưa chọn lý do khiếu nại.',
  products: claimed.size > 0 ? undefined : 'Bạn chưa thêm sản phẩm cần khiếu nại.',
  photos: reason?.needsPhoto && photos.length === 0 ? 'Bạn chưa thêm hình ảnh khiếu nại.' : undefined,
})

export const isQuantityWrong = (quantity: number, { quantity: most }: ClaimProduct): boolean =>
  quantity < 1 || quantity > most

export const isComplete = (group: DraftGroup): boolean =>
  Object.values(faultsOf(group)).every((fault) => fault === undefined) &&
  [...group.claimed].every(([product, quantity]) => !isQuantityWrong(quantity, product))

/** What keeps the whole claim from going on, whatever its groups lack. */
export const problemOf = (groups: readonly DraftGroup[]): string | undefined =>
  groups.length === 0
    ? 'Phải có it nhất 1 lý do khiếu nại.'
    : photoProblem(groups.flatMap(({ photos }) => photos))

/** As it is sent, once it is complete. */
export const written = ({ reason, claimed, photos, detail }: DraftGroup): NewClaimGroup => ({
  products: [...claimed].map(([{ id, productId }, quantity]) => ({ id, productId, quantity })),
  reasonId: reason?.id ?? 0,
  detail,
  evidences: evidencesOf(photos),
})
