import type { ReactNode } from 'react'
import {
  BannerSketch,
  CollectionRowSketches,
  CollectionSketch,
  HighlightSketch,
  LiveCardSketches,
  LiveSketch,
  ProductListSketch,
  SaleRowSketches,
  TodaySaleSketch,
  VideoSketch,
  VoucherSketch,
} from './sketches'

interface ShopSketchProps {
  /** The type of the tab that the buyer comes for; empty for the first one. */
  tabType: string
  /** The blocks that the tab had at the last visit, as `sketchOf` writes them. */
  blocks: readonly string[] | undefined
}

/** Stands in for a tab until the shop's menu has come. */
export function ShopSketch({ tabType, blocks }: ShopSketchProps) {
  if (tabType === 'menu_item_product') return <ProductListSketch />
  if (tabType !== '' && tabType !== 'menu_item_home') return <div className="px-8 py-16">{tabs[tabType]}</div>
  const known = blocks?.length ? blocks : ['discount_code', 'today_sale', 'product_list']
  // biome-ignore lint/suspicious/noArrayIndexKey: the same block may stand there twice
  return known.map((block, place) => <div key={place}>{blockSketch(block)}</div>)
}

const tabs: Readonly<Record<string, ReactNode>> = {
  menu_item_collection: <CollectionRowSketches />,
  menu_item_today_sale: <SaleRowSketches />,
  menu_item_zor_live: <LiveCardSketches />,
}

function blockSketch(block: string): ReactNode {
  if (/^(product_collection|top_products)/.test(block))
    return block.endsWith('_horizontal_product_slide') ? <CollectionSketch /> : <HighlightSketch />
  return blocks[block]
}

const blocks: Readonly<Record<string, ReactNode>> = {
  slide_banner: <BannerSketch />,
  single_banner: <BannerSketch />,
  discount_code: <VoucherSketch />,
  today_sale: <TodaySaleSketch />,
  zor_live: <LiveSketch />,
  video: <VideoSketch />,
  product_list: <ProductListSketch />,
}
