/*
 * Lists the most wanted categories, each as a heading button above a sideways strip of its shops.
 * The request object belongs to the caller; this component starts it when mounted and draws
 * whatever answer it holds. A tap on the heading hands the category back through `onOpen`, while a
 * tap on a shop opens that shop's own link.
 */
import { useEffect } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import { openInApp } from '../base/open-in-app'
import { Chevron } from '../base/ui/chevron'
import { ShopFacts } from '../base/ui/shop-facts'
import { ShopLogo } from '../base/ui/shop-logo'
import type { Category, Shop } from './home-api'

interface HotCategoriesProps {
  /**
   * Must stay the same object between renders: the effect depends on it, so another one would be
   * loaded again.
   */
  categories: Fetched<readonly Category[]>
  onOpen: (category: Category) => void
}

/** The most wanted categories near the buyer, each with a row of its shops. */
export function HotCategories({ categories, onOpen }: HotCategoriesProps) {
  useEffect(() => void categories.load(), [categories])
  const { answer } = useBloc(categories)
  // Loading and failure look alike here: the section is simply absent, with no spinner and no
  // retry.
  if (!answer?.ok) return null
  // A category without shops is dropped whole, so no heading stands above an empty strip.
  return answer.value
    .filter(({ shops }) => shops.length > 0)
    .map((category) => (
      <section key={category.id} aria-label={category.name} className="mb-16">
        <button
          type="button"
          onClick={() => onOpen(category)}
          className="flex h-44 w-full items-center gap-8 px-16 text-left"
        >
          <ImageEx url={category.activeIcon} width={24} height={24} />
          <span className="min-w-0 grow truncate text-16 font-bold text-ink">{category.name}</span>
          <Chevron />
        </button>
        <ScrollStrip label={`Shop ${category.name}`} hasThumb={false} className="flex gap-8 px-16">
          {category.shops.map((shop) => (
            <li key={shop.id || shop.url} className="shrink-0">
              <ShopTile shop={shop} />
            </li>
          ))}
        </ScrollStrip>
      </section>
    ))
}

/**
 * The rating is handed on only when the service allows it to be shown. The name keeps the height
 * of its block even when it is short, and the facts are pushed to the bottom, so tiles in a row
 * line up.
 */
const ShopTile = ({ shop }: { shop: Shop }) => (
  <button
    type="button"
    onClick={() => openInApp(shop.url)}
    className="flex h-182 w-140 flex-col items-center rounded-8 bg-white px-8 py-12"
  >
    <ShopLogo url={shop.logo} size={80} />
    <span className="mt-8 line-clamp-2 min-h-40 text-center leading-20 font-bold text-ink">{shop.name}</span>
    <ShopFacts
      rating={shop.isRatingShown ? shop.rating : undefined}
      distance={shop.distance}
      className="mt-auto max-w-full"
    />
  </button>
)
