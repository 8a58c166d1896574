import { memo, useEffect, useMemo, useRef } from 'react'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { BlockContext } from './block-context'
import type { EventBlock } from './event-block'
import { blockIdOf, type Layout } from './page-layout'
import { useImpression } from './use-impression'

/** One block of a page; nothing for a kind that this build lacks. */
export const BlockView = memo(({ layout }: { layout: Layout }) => {
  const block = blocks.get(layout.type)
  useEffect(() => {
    if (import.meta.env.DEV && !block && !emptyTypes.includes(layout.type))
      console.warn(`No .block.tsx in src/events draws the block "${layout.type}"`)
  }, [block, layout])
  return block && <Frame layout={layout} block={block} />
})

/** Shows what the block's view makes of its record, and tells analytics when it is first seen. */
function Frame({
  layout,
  block: { record, View, isTracked },
}: {
  layout: Layout
  block: EventBlock<unknown>
}) {
  const frame = useRef<HTMLDivElement>(null)
  const id = blockIdOf(layout)
  const data = useMemo(() => record.read(layout.data), [record, layout])
  useImpression(frame, 'event_landing_block_impression', { block_name: id }, { isEnabled: isTracked })
  return (
    <div ref={frame}>
      <ErrorBoundary>
        <BlockContext value={id}>
          <View data={data} layout={layout} id={id} />
        </BlockContext>
      </ErrorBoundary>
    </div>
  )
}

/** The page itself draws these. */
const emptyTypes = ['float_cart', 'float_navigation']

const modules = import.meta.glob<EventBlock<unknown>>('/src/events/**/*.block.tsx', {
  eager: true,
  import: 'default',
})
const blocks = new Map(
  Object.values(modules).flatMap((block) => block.types.map((type) => [type, block] as const)),
)
