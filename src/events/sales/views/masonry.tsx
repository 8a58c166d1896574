import { type Key, type ReactNode, useLayoutEffect, useRef, useState } from 'react'

interface MasonryItem {
  key: Key
  /** Pixels, in a column of this width. */
  heightAt: (width: number) => number
  contentAt: (width: number) => ReactNode
}

interface MasonryProps {
  items: readonly MasonryItem[]
  label?: string
}

/** Two columns of cards whose heights are known before they are drawn. */
export function Masonry({ items, label }: MasonryProps) {
  const list = useRef<HTMLUListElement>(null)
  const [width, setWidth] = useState(0)
  useLayoutEffect(() => {
    const element = list.current
    if (!element) return
    const measure = () => setWidth((element.clientWidth - GAP) / 2)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [])

  const heights = items.map(({ heightAt }) => heightAt(width))
  const { places, height } = placeInColumns(heights, GAP)
  return (
    <ul ref={list} aria-label={label} className="relative" style={{ height }}>
      {width > 0 &&
        items.map(({ key, contentAt }, at) => (
          <li
            key={key}
            // Cards far from the screen cost nothing.
            className="absolute [content-visibility:auto]"
            style={{
              width,
              height: heights[at],
              top: places[at]?.top,
              left: (places[at]?.column ?? 0) * (width + GAP),
            }}
          >
            {contentAt(width)}
          </li>
        ))}
    </ul>
  )
}

/** Each card goes where there is most room above it. So later cards never move earlier ones. */
export function placeInColumns(heights: readonly number[], gap: number) {
  let [left, right] = [0, 0]
  const places = heights.map((height) => {
    const isRight = right < left
    const top = isRight ? right : left
    if (isRight) right += height + gap
    else left += height + gap
    return { column: isRight ? 1 : 0, top }
  })
  return { places, height: Math.max(left, right, gap) - gap }
}

const GAP = 8
