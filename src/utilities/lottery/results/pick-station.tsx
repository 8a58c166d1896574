/*
 * Lets the buyer pick a station from a searchable sheet. The typed text is the sheet's only state;
 * the visible list is derived from it on each render. Pressing a station closes the sheet with
 * that station, which becomes the answer of the promise that pickStation returned.
 */
import { useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { normalizeString } from '@/platform/format/search-text'
import { useClose } from '@/platform/navigation/use-route'
import type { Station } from '../lottery-api'

/**
 * Resolves to undefined when no station was picked, so callers must keep what they had before.
 */
export const pickStation = (stations: readonly Station[]): Promise<Station | undefined> =>
  showSheet<Station>(<StationSheet stations={stations} />, { label: 'Chọn đài', radius: 8 })

function StationSheet({ stations }: { stations: readonly Station[] }) {
  const close = useClose<Station>()
  const [search, setSearch] = useState('')
  // Both sides go through normalizeString, so they are compared in the same form. The match may
  // lie anywhere in the name, not just at its start.
  const found = stations.filter(({ name }) => normalizeString(name).includes(normalizeString(search)))
  return (
    <div className="flex h-[calc(100dvh-80px)] flex-col bg-white text-utility-ink">
      <header className="relative flex h-48 shrink-0 items-center justify-center font-bold text-16">
        Chọn đài
        <span className="absolute right-8">
          <CloseButton />
        </span>
      </header>
      <div className="px-16 pb-8">
        <SearchField value={search} onChange={setSearch} hint="Nhập tên đài" />
      </div>
      <ul className="min-h-0 grow overflow-y-auto overscroll-contain">
        {found.map((station) => (
          <li key={`${station.type} ${station.code}`}>
            <button
              type="button"
              onClick={() => close(station)}
              className="w-full p-16 text-left font-medium text-16 wrap-anywhere"
            >
              {station.name}
            </button>
          </li>
        ))}
        {found.length === 0 && (
          <li className="p-16 text-center text-14 text-muted">Không tìm thấy đài nào</li>
        )}
      </ul>
    </div>
  )
}
