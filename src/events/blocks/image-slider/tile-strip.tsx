import { useEffect, useState } from 'react'
import { useLifecycle } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import type { ImageItem } from '../../base/blocks/image-item'
import { SlidePicture } from './slide-picture'

/** Two rows of tiles. Half of them grow at once, the others three seconds after the buyer has come, or come back. */
export function TileStrip({ images }: { images: readonly ImageItem[] }) {
  const [visits, setVisits] = useState(1)
  const [grown, setGrown] = useState(0)
  useEffect(() => after(3000, () => setGrown(visits)), [visits])
  useLifecycle({ onResume: () => setVisits((count) => count + 1) })

  const columns = Array.from({ length: Math.ceil(images.length / 2) }, (_, column) =>
    images.slice(column * 2, column * 2 + 2),
  )
  return (
    <ul className="flex h-[62.5vw] gap-10 overflow-x-auto overscroll-x-contain px-10 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
      {columns.map((column, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
        <li key={place} className="flex shrink-0 flex-col justify-around">
          {column.map((item, row) => {
            const isFirst = row !== place % 2
            return (
              <div
                // biome-ignore lint/suspicious/noArrayIndexKey: as above
                key={row}
                className={`size-[25vw] overflow-hidden rounded-[14px] ${isFirst || grown > 0 ? grows : 'scale-60'}`}
              >
                <SlidePicture item={item} fit="cover" onTap={() => item.isReminder || setGrown(0)} />
              </div>
            )
          })}
        </li>
      ))}
    </ul>
  )
}

const grows =
  'scale-100 transition-[scale] duration-3000 ease-[cubic-bezier(0.4,0,0.2,1)] starting:scale-60 motion-reduce:transition-none'
