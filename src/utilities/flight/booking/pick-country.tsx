/*
 * Opens a sheet with a searchable list of countries and answers with the one tapped. The countries
 * live in a `Fetched` that the caller owns, so an answer outlasts the sheet and serves the next
 * opening, while the query belongs to the sheet and starts afresh. Loading, failure and answer
 * each have their own view.
 */
import { useEffect, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { SearchField } from '@/common/ui/input/search-field'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { normalizeString } from '@/platform/format/search-text'
import { useClose } from '@/platform/navigation/use-route'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { Country } from '../flight-api'
import { RadioRows } from './radio-rows'

interface CountrySheetProps {
  /** Those of the whole page: they are asked for once. */
  countries: Fetched<readonly Country[]>
  /**
   * A `countryCode`, not a name.
   */
  chosen: string | undefined
}

/** Lets the buyer pick the country that has issued a passport. */
export const pickCountry = (props: CountrySheetProps): Promise<Country | undefined> =>
  showTopupActionSheet(<CountrySheet {...props} />)

function CountrySheet({ countries, chosen }: CountrySheetProps) {
  const close = useClose<Country>()
  const { isLoading, answer } = useBloc(countries)
  const [query, setQuery] = useState('')
  // Loads when there is no answer yet or the last one failed, so opening the sheet again is also a
  // retry. The state is read from the holder and not from the rendered `answer`: with that as a
  // dependency, each failure would run the effect again and start another load.
  useEffect(() => {
    if (!countries.state.answer?.ok) void countries.load()
  }, [countries])

  const list = () => {
    // Loading is asked about first, so a retry shows the spinner even if the old failure is still
    // held. A missing answer covers the first render, before the effect has run.
    if (isLoading || !answer) return <CentredSpinner />
    if (!answer.ok) {
      return (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void countries.load()} />
      )
    }
    // Query and name are normalized alike before they are compared, and the query may match
    // anywhere in the name.
    return (
      <RadioRows
        options={answer.value.filter(({ countryName }) =>
          normalizeString(countryName).includes(normalizeString(query)),
        )}
        textOf={({ countryName }) => countryName}
        isChosen={({ countryCode }) => countryCode === chosen}
        onChoose={close}
      />
    )
  }
  return (
    <BaseTopupBottomSheet title="Chọn quốc gia cấp" titleFontSize={16}>
      <div className="flex h-[calc(100vh-140px)] flex-col gap-8 pt-8">
        <div className="shrink-0 px-16">
          <SearchField value={query} onChange={setQuery} hint="Nhập tên quốc gia" />
        </div>
        <div className="min-h-0 grow overflow-y-auto overscroll-contain">{list()}</div>
      </div>
    </BaseTopupBottomSheet>
  )
}
