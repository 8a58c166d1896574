import { useState } from 'react'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { debounced } from '@/platform/time/debounce'
import { SearchAddressBloc, type SearchAddressOptions } from './search-address-bloc'

interface AddressSearchOptions extends SearchAddressOptions {
  /** What stands in the field at first. */
  keyword?: string | undefined
  /** Milliseconds without a letter after which the search begins. */
  pause?: number | undefined
}

/** What finds places while the buyer types: `field` is for a `SearchField`, the rest for a `SearchAddressBody`. */
export function useAddressSearch({ keyword = '', pause = 1000, ...options }: AddressSearchOptions = {}) {
  const bloc = useOwnBloc(() => new SearchAddressBloc(options))
  const found = useBloc(bloc)
  const [typed, setTyped] = useState(keyword)
  const search = (text: string) => void bloc.add({ kind: 'SearchAddressEvent', keyword: text })
  const [searchSoon] = useState(() => debounced(search, pause))
  const searchNow = (text: string) => {
    searchSoon.cancel()
    search(text)
  }
  const type = (text: string) => {
    setTyped(text)
    if (text === '') searchNow(text)
    else searchSoon(text)
  }
  return { found, field: { value: typed, onChange: type, onSubmit: () => searchNow(typed) } }
}
