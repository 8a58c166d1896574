import { useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { SearchField } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { debounced } from '@/platform/time/debounce'
import { SearchAddressBloc } from './search-address-bloc'
import { SearchAddressBody } from './search-address-body'
import { type SearchAddressEntity, saveSearchHistory } from './search-address-entity'

/** Lets the buyer find a place by typing, and closes with it. */
export default function SearchAddressPage({ keyword = '' }: { keyword?: string }) {
  const bloc = useOwnBloc(() => new SearchAddressBloc())
  const state = useBloc(bloc)
  const close = useClose<SearchAddressEntity>()
  const [typed, setTyped] = useState(keyword)
  const search = (text: string) => void bloc.add({ kind: 'SearchAddressEvent', keyword: text })
  const [searchSoon] = useState(() => debounced(search, 1000))
  const searchNow = (text: string) => {
    searchSoon.cancel()
    search(text)
  }
  const type = (text: string) => {
    setTyped(text)
    if (text === '') searchNow(text)
    else searchSoon(text)
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex shrink-0 items-center border-b border-line bg-white pt-[env(safe-area-inset-top)] pr-16">
        <BackButton className="size-48 text-muted" />
        <SearchField
          value={typed}
          onChange={type}
          hint="Nhập địa chỉ"
          onSubmit={() => searchNow(typed)}
          autoFocus
        />
      </header>
      <Scroller onTouchMove={hideKeyboard}>
        <SearchAddressBody
          {...state}
          onPick={(place) => {
            saveSearchHistory(place)
            close(place)
          }}
        />
      </Scroller>
    </main>
  )
}
