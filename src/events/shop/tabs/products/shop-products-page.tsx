import { AppBar } from '@/common/ui/frame/app-bar'
import type { Shop } from '../../base/shop'
import type { Collection } from '../../base/shop-products'

type ShopProductsPageProps = { shop: Shop } & ({ collection: Collection } | { search: string })

export default function ShopProductsPage(props: ShopProductsPageProps) {
  return (
    <main className="size-full bg-white">
      <AppBar title={'collection' in props ? props.collection.name : props.search} />
    </main>
  )
}
