/*
 * Shows the fields of one group in a complaint, once empty and once filled in. Products, reasons
 * and photos are made when the module loads, and the photos' progress goes into the shared
 * `photoUploads`, apart from the group that lists them. `Fields` then keeps the group in its own
 * state, so the specimens can be edited.
 */
import { type ReactNode, useState } from 'react'
import { ClaimProduct, ClaimReason } from '@/care/complaints/base/claim-group'
import { type DraftGroup, newGroup } from '@/care/complaints/form/products/draft-groups'
import { GroupFields } from '@/care/complaints/form/products/group-fields'
import { type ClaimPhoto, photoUploads, type Upload } from '@/care/complaints/photos/photo-uploads'
import { goods } from '../../answers/grocery/goods'
import { emoji } from '../../pictures'

const products = goods
  .slice(0, 3)
  .map(({ product_id, product_name, image }) =>
    ClaimProduct.read({ ProductId: product_id, ProductName: product_name, ProductImage: image, Quantity: 3 }),
  )
const reasons = ['Sản phẩm bị hư hỏng', 'Giao sai sản phẩm'].map((ReasonName, place) =>
  ClaimReason.read({ ReasonId: place + 1, ReasonName, RequiredEvidence: true }),
)

const statuses: readonly Upload['status'][] = ['uploaded', 'uploading', 'failed']
/**
 * The names are written out in quotes because a built sandbox holds only pictures that it finds
 * so.
 */
const photos = ['tomato', 'package', 'leafy-green'].map(
  (name): ClaimPhoto => ({ id: name, file: new Blob(), url: emoji(name, { background: '#FEF6F1' }) }),
)
// Paired by place: `tomato` is uploaded, `package` is under way and `leafy-green` has failed. A
// fourth photo would be waiting.
photoUploads.update(photos.map((photo, place) => ({ photo, status: statuses[place] ?? 'waiting' })))

function Fields({ group: first }: { group: DraftGroup }) {
  // The prop is only the start; changes arrive as parts and are laid over the current group.
  const [group, setGroup] = useState(first)
  return (
    <div className="text-14 text-body">
      <GroupFields
        group={group}
        reasons={reasons}
        mostPhotos={5}
        onChooseProducts={() => {}}
        onChange={(by) => setGroup({ ...group, ...by })}
        onRemove={() => {}}
      />
    </div>
  )
}

const empty = newGroup(products)

/**
 * `isChecked` is set in both. The claimed amounts are the places 0, 1 and 2, out of 3 bought, so
 * the first product stands at zero.
 */
export default {
  'A reason without anything': <Fields group={{ ...empty, isChecked: true }} />,
  'A reason with photos on their way': (
    <Fields
      group={{
        ...empty,
        reason: reasons[0],
        claimed: new Map(products.map((product, place) => [product, place])),
        photos,
        detail: 'Hai quả bị dập.',
        isChecked: true,
      }}
    />
  ),
} satisfies Record<string, ReactNode>
