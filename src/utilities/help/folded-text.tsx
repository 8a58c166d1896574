import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'

interface FoldedTextProps {
  text: string
  /** How many stand there until the buyer wants to read on. */
  lines: number
  /** Says that it folds the text again. */
  foldLabel: string
  /** At the end of the line below the text. */
  children?: ReactNode
}

/** What the buyer has written: the beginning of it, where it is long. */
export function FoldedText({ text, lines, foldLabel, children }: FoldedTextProps) {
  const paragraph = useRef<HTMLParagraphElement>(null)
  const [isLong, setIsLong] = useState(false)
  const [isOpen, setIsOpen] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another height
  useLayoutEffect(() => {
    const { scrollHeight = 0, clientHeight = 0 } = paragraph.current ?? {}
    setIsLong((known) => (isOpen ? known : scrollHeight > clientHeight))
  }, [text])
  return (
    <>
      <AnimatedSize duration={500}>
        <p
          ref={paragraph}
          className={`whitespace-pre-line text-14 text-muted leading-18 wrap-anywhere ${isOpen ? '' : 'line-clamp-(--lines)'}`}
          style={{ '--lines': lines }}
        >
          {text}
        </p>
      </AnimatedSize>
      <div className="mt-8 flex items-center">
        {isLong && (
          <button
            type="button"
            aria-expanded={isOpen}
            onClick={() => setIsOpen(!isOpen)}
            className="flex items-center gap-4 py-8 font-medium text-12 text-body"
          >
            {isOpen ? foldLabel : 'Xem thêm'}
            <KeyboardArrowIcon isUp={isOpen} size={16} />
          </button>
        )}
        {children}
      </div>
    </>
  )
}
