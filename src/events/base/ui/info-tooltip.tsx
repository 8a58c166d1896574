/*
 * Wraps a sign in a button that toggles a tooltip, with one open flag behind it. While open, an
 * invisible button covers the screen below the bubble and takes the next touch, so that it closes
 * the tooltip.
 */
import { type ReactNode, useState } from 'react'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'
import { useBackHandler } from '@/platform/navigation/use-route'

interface InfoTooltipProps {
  text: string
  label: string
  /** The sign that is tapped. */
  children: ReactNode
}

/** A sign that explains something in a dark bubble. The next touch, or "back", closes it. */
export function InfoTooltip({ text, label, children }: InfoTooltipProps) {
  const [isOpen, setIsOpen] = useState(false)
  // Returning true uses up the "back". isOpen is still the value of the last render here, in spite
  // of the call before it, so a closed tooltip lets "back" through to the page.
  useBackHandler(() => {
    setIsOpen(false)
    return isOpen
  })
  return (
    <>
      {isOpen && (
        <button
          type="button"
          aria-label="Đóng"
          className="fixed inset-0 z-10 cursor-default"
          onPointerDown={() => setIsOpen(false)}
        />
      )}
      <BasicTooltip
        show={isOpen}
        isVertical
        offset={3}
        backgroundColor="#0e1e2a"
        onTap={() => setIsOpen(false)}
        content={<span className="m-9 block max-w-193 text-12 leading-16 text-white">{text}</span>}
      >
        <button type="button" aria-label={label} aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
          {children}
        </button>
      </BasicTooltip>
    </>
  )
}
