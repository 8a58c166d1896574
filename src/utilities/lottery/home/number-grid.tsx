/*
 * Renders rated numbers as chips in three columns, in one of two colour schemes. The caller
 * supplies title and numbers, and nothing is kept between renders.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import type { NumberRate } from '../lottery-api'

interface NumberGridProps {
  title: string
  /**
   * `number` is also the React key of its chip, so it should occur once in a list.
   */
  numbers: readonly NumberRate[]
  /** They were drawn often, not rarely. */
  isPopular?: boolean
}

/** Numbers with the share of draws in which they came. */
export function NumberGrid({ title, numbers, isPopular = false }: NumberGridProps) {
  // An empty list hides the title too.
  if (numbers.length === 0) return
  // The first item is part of a file name: 'ic_chip_win' becomes `assets/flower/ic_chip_win.png`.
  // The other two colour the number and its rate.
  const [chip, colour, rateColour] = isPopular
    ? ['ic_chip_win', 'text-[#6c83ff]', 'text-[#ee931d]']
    : ['ic_chip_lose', 'text-[#fc9918]', 'text-[#6c83ff]']
  return (
    <section className="bg-white p-16">
      <h2 className="mb-16 text-center font-bold text-16 text-utility-ink">{title}</h2>
      <ul className="grid grid-cols-3 gap-y-16">
        {numbers.map(({ number, rate }) => (
          <li key={number} className="flex flex-col items-center text-center text-12 text-utility-muted">
            <span className="relative flex size-72 items-center justify-center">
              <ImageEx url={`assets/flower/${chip}.png`} className="absolute inset-0 size-full" />
              <b className={`relative font-bold text-24 ${colour}`}>{number}</b>
            </span>
            Tỉ lệ đã xuất hiện
            <span className={`font-bold text-14 ${rateColour}`}>{rate}%</span>
          </li>
        ))}
      </ul>
    </section>
  )
}
