/*
 * Searches for places as the buyer types and closes with the one picked. The hook supplies both
 * the field's props and the search state, which the body turns into a spinner, the found places or
 * those of earlier searches. A pick from either list takes the same way out.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { SearchField } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { type FoundAddress, saveSearchHistory } from './found-address'
import { SearchAddressBody } from './search-address-body'
import { useAddressSearch } from './use-address-search'

/** Lets the buyer find a place by typing, and closes with it. */
export default function SearchAddressPage({ keyword }: { keyword?: string }) {
  const { found, field } = useAddressSearch({ keyword })
  const close = useClose<FoundAddress>()

  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex shrink-0 items-center border-b border-line bg-white pt-[env(safe-area-inset-top)] pr-16">
        <h1 className="sr-only">Nhập địa chỉ</h1>
        <BackButton className="size-48 text-muted" />
        <SearchField {...field} hint="Nhập địa chỉ" autoFocus />
      </header>
      <Scroller onTouchMove={hideKeyboard}>
        <SearchAddressBody
          {...found}
          onPick={(place) => {
            // Saved before closing, so the place tops the history next time; picking an old one
            // moves it up instead of listing it twice.
            saveSearchHistory(place)
            close(place)
          }}
        />
      </Scroller>
    </main>
  )
}
