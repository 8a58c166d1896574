import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { type IconEntity, Icons } from '@/grocery/base/goods/icons'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackChangeTab } from '@/grocery/base/tracking/shopping-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** The store's categories: in one row, or in two when there are many. */
export default function CategoryBlock(props: BlockProps) {
  const { block } = props
  const content = useBlockContent(
    props,
    () => getDataCategories(block),
    ({ icons }) => icons.length > 0,
  )
  if (content.kind === 'loading') return <BlockLoading height={188} className="px-12 pt-4 pb-8" />
  if (content.kind === 'hidden') return null

  const { icons } = content.value
  const columns = icons.length < 12 ? icons.length : Math.ceil(icons.length / 2)
  return (
    <BlockSurface
      image={block.backgroundImage}
      label={block.title.titleText || 'Danh mục'}
      className="mx-12 mb-8 rounded-8 bg-white pt-8 pb-4"
    >
      <div className="overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
        <ul className="grid w-max gap-x-4" style={{ gridTemplateColumns: `repeat(${columns}, 70px)` }}>
          {icons.map((icon, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: icons that lead elsewhere may have no id
            <li key={position}>
              <Category icon={icon} onTap={() => openIcon(icon, position)} />
            </li>
          ))}
        </ul>
      </div>
    </BlockSurface>
  )
}

const Category = ({ icon: { name, image, labelImage }, onTap }: { icon: IconEntity; onTap: () => void }) => (
  <button
    type="button"
    data-testid="category_item_widget_label"
    onClick={onTap}
    className="relative flex h-90 w-full flex-col items-center"
  >
    <GroceryPicture url={image} width={54} height={54} fit="cover" className="rounded-full" />
    <span className="mt-4 line-clamp-2 text-12 leading-15 font-bold text-body">{name}</span>
    {labelImage && <GroceryPicture url={labelImage} className="absolute top-0 right-0 h-16 min-w-16" />}
  </button>
)

async function getDataCategories(block: HomeItem) {
  const { isCachedConfig } = block.cachedParams
  return getBlock(block, {
    path: '/icon/list',
    as: Icons,
    query: isCachedConfig ? {} : { og_listing: await remoteConfig('listing') },
    cacheTag: 'og_home_category',
  })
}

function openIcon({ id, name, deepLink }: IconEntity, position: number): void {
  if (deepLink === '') return
  trackChangeTab({ iconName: name, iconId: id, pageId: 'og_home', position, type: 'header' })
  void goToUrl(deepLink)
}
