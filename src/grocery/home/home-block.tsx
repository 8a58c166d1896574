import type { ComponentType } from 'react'
import type { HomeItemEntity } from '@/grocery/base/goods/home-item-entity'
import { ErrorBoundary } from '@/platform/report/error-boundary'

export interface HomeBlockProps {
  block: HomeItemEntity
  /** Changes when the home was put together anew: the block asks for its content again and keeps the old one meanwhile. */
  load: number
}

/** One block of the home; nothing for a kind that this build lacks. */
export function HomeBlock(props: HomeBlockProps) {
  const Block = blocks.get(props.block.type)
  return (
    Block && (
      <ErrorBoundary>
        <Block {...props} />
      </ErrorBoundary>
    )
  )
}

const modules = import.meta.glob<ComponentType<HomeBlockProps>>('./blocks/**/*.block.tsx', {
  eager: true,
  import: 'default',
})

// "bannerWidget" stands in "banner-widget.block.tsx".
const blocks = new Map(
  Object.entries(modules).map(([path, Block]) => {
    const name = /([^/]+)\.block\.tsx$/.exec(path)?.[1] ?? ''
    return [name.replace(/-(.)/g, (_, letter: string) => letter.toUpperCase()), Block]
  }),
)
