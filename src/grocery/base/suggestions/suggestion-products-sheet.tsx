/*
 * Shows a strip of products for each path in a sheet that can be dragged shut. Every strip loads
 * by itself and reports whether it has products; one error takes the place of all of them when
 * none has any. A retry starts the whole set afresh.
 */
import { useRef, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { LoadingFailed } from '../ui/nothing-found'
import { SuggestionProducts } from './suggestion-products'

/** What goes with a product: a strip for each request. */
export default function SuggestionProductsSheet(props: ArgumentsOf<'SuggestionProductsSheet'>) {
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, true)
  // Used as the key of Strips: a higher number mounts it anew, which forgets the missing paths and
  // makes every strip load again.
  const [round, setRound] = useState(0)
  return (
    <section
      ref={sheet}
      aria-label="Sản phẩm mua kèm"
      className="mt-[env(safe-area-inset-top)] flex min-h-0 flex-col rounded-t-16 bg-surface pb-[env(safe-area-inset-bottom)]"
    >
      <header className="shrink-0 rounded-t-16 bg-white pt-16">
        <CloseButton className="mx-16 my-10 text-muted" />
      </header>
      <Strips key={round} {...props} onRetry={() => setRound(round + 1)} />
    </section>
  )
}

interface StripsProps extends ArgumentsOf<'SuggestionProductsSheet'> {
  onRetry: () => void
}

function Strips({ paths, pageId, sourcePageId, onRetry }: StripsProps) {
  // Holds the paths whose last report was without products. With two paths, one report leaves a
  // single entry and no error; the second brings it up.
  const [missing, setMissing] = useState<ReadonlySet<string>>(new Set())
  // Builds on the latest set, since several strips may report close together. The path is added
  // first and then filtered out again if it has products, so a strip that recovers leaves the set.
  const tellMissing = (path: string, isMissing: boolean) =>
    setMissing((now) => new Set([...now, path].filter((other) => isMissing || other !== path)))
  return (
    <div className="flex min-h-0 flex-col gap-16 overflow-y-auto overscroll-contain pb-16 *:shrink-0">
      {paths.map((url) => (
        <SuggestionProducts
          key={url}
          {...{ url, pageId, sourcePageId }}
          showLoading
          onLoaded={(hasProducts) => tellMissing(url, !hasProducts)}
        />
      ))}
      {paths.every((path) => missing.has(path)) && <LoadingFailed onRetry={onRetry} />}
    </div>
  )
}
