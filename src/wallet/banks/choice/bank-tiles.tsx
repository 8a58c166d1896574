import { useState } from 'react'
import { BankLogo } from '../../base/linked-banks/bank-logo'

interface BankTilesProps {
  title: string
  banks: readonly { id?: number; name?: string; imageUrl?: string }[]
  onTap: (place: number) => void
  /** How many are seen before the others are asked for. */
  count?: number
}

/** Banks as tiles, four in a row, or three where four long names would run into each other. */
export function BankTiles({ title, banks, onTap, count = 8 }: BankTilesProps) {
  const [isOpen, setIsOpen] = useState(false)
  if (banks.length === 0) return null
  return (
    <section className="px-16 py-12">
      <h2 className="text-14 font-bold">{title}</h2>
      <ul className="mt-12 grid grid-cols-[repeat(auto-fill,minmax(max(80px,25%),1fr))] gap-y-16">
        {banks.slice(0, isOpen ? undefined : count).map(({ id, name = '', imageUrl }, place) => (
          <li key={id}>
            <button
              type="button"
              onClick={() => onTap(place)}
              className="flex w-full flex-col items-center gap-6 px-4 text-center text-12 font-medium"
            >
              <BankLogo url={imageUrl} />
              {name}
            </button>
          </li>
        ))}
      </ul>
      {banks.length > count && (
        <button
          type="button"
          onClick={() => setIsOpen(!isOpen)}
          className="mt-8 h-44 w-full text-14 font-medium text-wallet"
        >
          {isOpen ? 'Thu gọn' : 'Hiển thị tất cả'}
        </button>
      )}
    </section>
  )
}
