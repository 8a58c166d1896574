import { Fragment } from 'react'

interface HighlightTextProps {
  parts: readonly HighlightTextModel[]
  /** Every place where it stands is drawn in the part's own highlight, whatever the letters' case. */
  keyword?: string | undefined
  /** The text's length: `truncate` or `line-clamp-2`. */
  className?: string
}

export interface HighlightTextModel {
  text: string
  className?: string
  highlightClassName: string
}

/** A text that shows where it was found. */
export const HighlightText = ({ parts, keyword = '', className = '' }: HighlightTextProps) => (
  <span className={`text-utility-muted ${className}`}>
    {parts.map(({ text, className, highlightClassName }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same text may come twice
      <span key={index} className={className}>
        {piecesOf(text, keyword).map(({ start, piece, isFound }) => (
          <Fragment key={start}>
            {isFound ? <mark className={`bg-transparent ${highlightClassName}`}>{piece}</mark> : piece}
          </Fragment>
        ))}
      </span>
    ))}
  </span>
)

function piecesOf(text: string, keyword: string) {
  if (keyword === '') return [{ start: 0, piece: text, isFound: false }]
  const pattern = new RegExp(`(${keyword.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')})`, 'iu')
  let end = 0
  const pieces = text.split(pattern).map((piece, index) => {
    end += piece.length
    return { start: end - piece.length, piece, isFound: index % 2 === 1 }
  })
  return pieces.filter(({ piece }) => piece !== '')
}
