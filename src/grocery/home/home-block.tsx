import { type ComponentType, memo, useEffect } from 'react'
import { later } from '@/common/ui/frame/later'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { ErrorBoundary } from '@/platform/report/error-boundary'

/** One block of the home; nothing for a kind that this build lacks. Drawn again with another configuration only. */
export const HomeBlock = memo(function HomeBlock(props: BlockProps) {
  const { type } = props.block
  const Block = blocks.get(type)
  useEffect(() => {
    if (import.meta.env.DEV && !Block)
      console.warn(`No file in home/blocks is named after the block "${type}"`)
  }, [Block, type])
  return (
    Block && (
      <ErrorBoundary>
        <Block {...props} />
      </ErrorBoundary>
    )
  )
})

/** What usually stands on the first screen comes with the home. */
const firstBlocks = import.meta.glob<ComponentType<BlockProps>>(
  [
    './blocks/{banner,product-cards,product-slider}-widget.block.tsx',
    './blocks/{category,feed,slide-info}/*.block.tsx',
  ],
  { eager: true, import: 'default' },
)

const otherBlocks = import.meta.glob<ComponentType<BlockProps>>(
  [
    './blocks/**/*.block.tsx',
    '!./blocks/{banner,product-cards,product-slider}-widget.block.tsx',
    '!./blocks/{category,feed,slide-info}/*.block.tsx',
  ],
  { import: 'default' },
)

/** Where the server's name isn't the file's. One is misspelt there, and one block has two. */
const serverNames: Partial<Record<string, readonly string[]>> = {
  CategoryWidget: ['CategoryWigdet'],
  RecommendationsFeed: ['RecommendationsFeed', 'FeedListWidget'],
  SlideInfo: ['SlideInfoWidget'],
}

const laterBlocks = Object.fromEntries(Object.entries(otherBlocks).map(([path, load]) => [path, later(load)]))

// "BannerWidget" stands in "banner-widget.block.tsx".
const blocks = new Map(
  Object.entries({ ...firstBlocks, ...laterBlocks }).flatMap(([path, Block]) => {
    const file = /([^/]+)\.block\.tsx$/.exec(path)?.[1] ?? ''
    const name = file.replace(/(?:^|-)(.)/g, (_, letter: string) => letter.toUpperCase())
    return (serverNames[name] ?? [name]).map((type) => [type, Block] as const)
  }),
)
