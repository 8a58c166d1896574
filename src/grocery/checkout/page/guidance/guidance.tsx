import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { CheckoutBloc } from '../checkout-bloc'
import { isGlimroExplained, isNoteExplained, saveGlimroExplained, saveNoteExplained } from './guidance-flags'
import { InAppGuidanceGlimro } from './in-app-guidance-glimro'
import { InAppGuidanceNote } from './in-app-guidance-note'

interface GuidanceProps {
  info: CheckoutInfoEntity
  /** Covered by the explanation; parts marked with `data-guidance` are what it points at. */
  page: RefObject<HTMLElement | null>
}

/** Explains to new buyers the points, and at the next opening the note: each until they have closed it. */
export function Guidance({ info, page }: GuidanceProps) {
  const checkout = useProvided(CheckoutBloc)
  const isUseAll = useBloc(checkout, { select: (state) => state.isUseAllGlimro })
  const [shown, setShown] = useState<{ kind: 'glimro' | 'note'; top: number; height: number }>()

  const start = useEffectEvent(() => {
    if (info.isPackage) return
    const kind = !isGlimroExplained() && find('glimro') ? 'glimro' : 'note'
    if (kind === 'note' && (isNoteExplained() || !info.customerNote?.noteTooltip)) return
    const scrollThere = () => find(kind)?.scrollIntoView({ block: 'center', behavior: 'instant' })
    scrollThere()
    // What is measured must have come to rest, and the buyer may have scrolled meanwhile.
    return after(400, () => {
      scrollThere()
      const [target, frame] = [find(kind)?.getBoundingClientRect(), page.current?.getBoundingClientRect()]
      if (target && frame) setShown({ kind, top: target.top - frame.top, height: target.height })
    })
  })
  const find = (kind: string) => page.current?.querySelector(`[data-guidance=${kind}]`)
  useEffect(() => start(), [])

  const cover = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (!shown) return
    // What lies behind is neither read nor reached with a keyboard.
    const behind = [...(page.current?.children ?? [])].filter((part) => part !== cover.current)
    for (const part of behind) part.toggleAttribute('inert', true)
    cover.current?.focus()
    return () => {
      for (const part of behind) part.removeAttribute('inert')
    }
  }, [shown, page])

  const close = () => {
    if (shown?.kind === 'glimro') saveGlimroExplained()
    else saveNoteExplained()
    // Back to who gets the order, and where: new buyers haven't seen it yet.
    find('start')?.scrollIntoView({ behavior: 'smooth' })
    setShown(undefined)
  }
  useBackHandler(() => {
    if (shown) close()
    return shown !== undefined
  })
  if (!shown) return null
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: Escape closes it, as it does every popup
    <div
      ref={cover}
      tabIndex={-1}
      onKeyDown={({ key }) => key === 'Escape' && close()}
      className="absolute inset-0 outline-none"
    >
      {shown.kind === 'glimro' ? (
        <InAppGuidanceGlimro
          top={shown.top}
          value={isUseAll}
          onClose={close}
          onChanged={(isOn) => {
            close()
            void checkout.spendGlimro(isOn ? (info.glimroInfoEntity?.glimroMax ?? 0) : 0)
          }}
        />
      ) : (
        <InAppGuidanceNote
          top={shown.top}
          height={shown.height}
          text={info.customerNote?.noteTooltip ?? ''}
          onClose={close}
        />
      )}
    </div>
  )
}
