import { type ComponentType, useEffect, useState } from 'react'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { reportError } from '@/platform/report/report-error'
import type { HomeItemWidgetEntity, HomeV2ItemWidgetType } from './home-item-widget-entity'

export interface HomeBlockProps {
  block: HomeItemWidgetEntity
  /** Changes when the home was put together anew: the block asks for its content again and keeps the old one meanwhile. */
  load: number
}

/** One block of the home; nothing for a kind that this build lacks. */
export function HomeBlock(props: HomeBlockProps) {
  const { type } = props.block
  const [Block, setBlock] = useState(() => loaded.get(type))
  // A block that couldn't be loaded gets another chance with the next configuration.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    void loadBlock(type).then(() => setBlock(() => loaded.get(type)))
  }, [type, props.load])
  return (
    Block && (
      <ErrorBoundary>
        <Block {...props} />
      </ErrorBoundary>
    )
  )
}

/** Loads a kind of block before it is drawn. */
export async function loadBlock(type: HomeV2ItemWidgetType): Promise<void> {
  const load = blocks.get(type)
  if (!load || loaded.has(type)) return
  try {
    loaded.set(type, await load())
  } catch (error) {
    reportError(error)
  }
}

type Block = ComponentType<HomeBlockProps>

// "bannerWidget" stands in "banner-widget.block.tsx".
const modules = import.meta.glob<Block>('./blocks/**/*.block.tsx', { import: 'default' })
const blocks = new Map(
  Object.entries(modules).map(([path, load]) => {
    const name = /([^/]+)\.block\.tsx$/.exec(path)?.[1] ?? ''
    return [name.replace(/-(.)/g, (_, letter: string) => letter.toUpperCase()), load]
  }),
)
const loaded = new Map<HomeV2ItemWidgetType, Block>()
