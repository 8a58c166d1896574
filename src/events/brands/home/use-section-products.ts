import { useRef, useState } from 'react'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { Fetched } from '@/platform/state/fetched'
import type { Signal } from '@/platform/state/signal'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { type BrandSection, fetchSectionProducts } from '../brand-api'

/** A section's products: asked for when the buyer comes near its element, and again with the page. */
export function useSectionProducts({ source }: BrandSection, reloaded: Signal) {
  const element = useRef<HTMLElement>(null)
  const holder = useOwnBloc(() => new Fetched(() => fetchSectionProducts(source)))
  const { answer, isLoading } = useBloc(holder)
  const [isOpen, setIsOpen] = useState(false)
  const load = () => void holder.load()
  useNearViewport(
    element,
    () => {
      setIsOpen(true)
      load()
    },
    { isEnabled: !isOpen },
  )
  useSignal(reloaded, () => isOpen && load())
  return {
    element,
    load,
    products: answer?.ok ? answer.value.products : undefined,
    hasFailed: answer?.ok === false && !isLoading,
  }
}
