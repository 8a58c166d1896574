import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import type { BlockProps } from '../block-view'

/** The product that is bought together. It leads to its own page. */
export const ProductPanel = ({ data }: BlockProps<'gb_product_info'>) => (
  <button
    type="button"
    className="flex w-full items-center gap-12 bg-surface p-16 text-left"
    onClick={() => data.link && void actionDeepLinkZorvo(data.link)}
  >
    <ImageEx url={data.image} fit="fill" className="size-60 shrink-0 rounded-4" />
    <span className="min-w-0 grow">
      <span className="block truncate">{data.name}</span>
      <span className="mt-8 block font-bold text-16">{formatCurrencyD(data.groupPrice)}</span>
      <s className="block text-11 text-muted">{formatCurrencyD(data.price)}</s>
    </span>
  </button>
)
