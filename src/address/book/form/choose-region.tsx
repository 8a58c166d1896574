/*
 * Shows a sheet of provinces, districts or wards and resolves to the region the buyer taps. The
 * three choosers differ in their title and in the loader they pass, which reduces address records
 * to ids and names. The sheet runs that loader itself once it is open, so its spinner, failure
 * text and retry cover the whole request, and typing then filters the loaded rows without asking
 * again. The levels build on each other: districts need the id of a city, wards the id of a
 * district.
 */
import { useEffect, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { MediumButton } from '@/common/ui/kit/buttons'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Icon } from '@/common/ui/media/icon'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { normalizeString } from '@/platform/format/search-text'
import { useClose } from '@/platform/navigation/use-route'
import { mapResult, type Result } from '@/platform/result/result'
import { fetchWard, readRegions } from '../address-api'
import { noWard, type RegionData } from './region-records'

interface RegionSheetProps {
  title: string
  /** Where there may be nothing to choose: what the buyer reads then, and goes on with. */
  none?: { text: string; region: RegionData }
  /** The region already chosen. */
  currentId?: string | undefined
  /**
   * Runs when the sheet opens and again at each retry. It has to report trouble as a failed
   * Result: the sheet waits only for fulfilment, so a rejected promise would leave the spinner
   * turning.
   */
  load: () => Promise<Result<readonly RegionData[], unknown>>
}

/** Lets the buyer choose one of the regions that are loaded; nothing when they close the sheet. */
export const chooseRegion = (choice: RegionSheetProps): Promise<RegionData | undefined> =>
  showSheet<RegionData>(<RegionSheet {...choice} />, { label: choice.title, radius: 11 })

export const chooseProvince = (currentId?: string) =>
  chooseRegion({
    title: 'Chọn Tỉnh/Thành phố',
    currentId,
    load: async () =>
      mapResult(await readRegions(), ({ listCities }) =>
        listCities.map(({ cityId, cityName, search }) => ({ id: cityId, name: cityName, search })),
      ),
  })

export const chooseDistrict = (cityId: string, currentId?: string) =>
  chooseRegion({
    title: 'Chọn Quận/Huyện',
    currentId,
    // Districts lie inside the same data as the cities, so no request by city is needed. An
    // unknown city id gives an empty list, not a failure.
    load: async () =>
      mapResult(await readRegions(), ({ listCities }) =>
        listCities
          .filter((city) => city.cityId === cityId)
          .flatMap(({ districts }) => districts)
          .map(({ districtId, districtName }) => ({ id: districtId, name: districtName })),
      ),
  })

export const chooseWard = (districtId: string, currentId?: string) =>
  chooseRegion({
    title: 'Chọn Phường/Xã',
    none: { text: 'Quận/Huyện này không có Phường/Xã.', region: noWard },
    currentId,
    // Wards are asked for by district. An empty list is still a success, and that is what brings
    // up the `none` text and its button.
    load: async () =>
      mapResult(await fetchWard(districtId), (wards) =>
        wards.map(({ wardId, wardName }) => ({ id: wardId, name: wardName })),
      ),
  })

/**
 * The `none` branch looks at the loaded list, not at the filtered one: a search without matches
 * shows an empty list and never claims that the district has no wards.
 */
function RegionSheet({ title, none, currentId, load }: RegionSheetProps) {
  // Holds three states in one value: undefined while loading, then a Result that is either ok or
  // failed.
  const [answer, setAnswer] = useState<Result<readonly RegionData[], unknown>>()
  const [typed, setTyped] = useState('')
  const close = useClose<RegionData>()
  // Clearing the answer first swaps the failure text for the spinner. This also serves as the
  // effect below, so it must return nothing, as React would take a returned value for a cleanup.
  const retry = () => {
    setAnswer(undefined)
    void load().then(setAnswer)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the sheet asks once when it opens
  useEffect(retry, [])

  const wanted = normalizeString(typed)
  // An empty search text falls back to the name too, which `??` would not do. Both sides are
  // normalized alike, and an empty `wanted` is included in every text, so all rows show.
  const isFound = ({ name, search }: RegionData) => normalizeString(search || name).includes(wanted)
  return (
    <section className="flex h-[calc(100dvh-48px)] min-h-0 flex-col">
      <header className="relative flex h-48 shrink-0 items-center justify-center border-b border-line">
        <CloseButton className="absolute left-16" />
        <h2 className="text-16 font-bold">{title}</h2>
      </header>
      <div className="shrink-0 px-16 py-8">
        <SearchField value={typed} onChange={setTyped} hint={title} />
      </div>
      {answer?.ok && none && answer.value.length === 0 ? (
        <div className="flex grow flex-col items-center gap-16 pt-48 text-muted">
          {none.text}
          <MediumButton label="Tiếp tục" onTap={() => close(none.region)} />
        </div>
      ) : answer?.ok ? (
        <ul className="min-h-0 grow overflow-y-auto overscroll-contain">
          {answer.value.filter(isFound).map((region) => (
            <li key={region.id}>
              <RegionItem {...region} isSelected={region.id === currentId} onTap={() => close(region)} />
            </li>
          ))}
        </ul>
      ) : (
        <div className="flex grow flex-col items-center pt-48 text-muted">
          {answer ? <Failure onRetry={retry} /> : <CircularLoading size={24} />}
        </div>
      )}
    </section>
  )
}

interface RegionItemProps {
  name: string
  isSelected: boolean
  onTap: () => void
}

const RegionItem = ({ name, isSelected, onTap }: RegionItemProps) => (
  <button
    type="button"
    aria-pressed={isSelected}
    onClick={onTap}
    className="flex w-full items-center gap-14 p-16 text-left font-medium text-body active:bg-surface"
  >
    <Icon
      name={isSelected ? 'radioOn' : 'radioOff'}
      className={`size-24 ${isSelected ? 'text-brand' : 'text-faint'}`}
    />
    {name}
  </button>
)

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <>
    Không tải được dữ liệu.
    <button type="button" onClick={onRetry} className="p-12 font-bold text-info">
      Thử lại
    </button>
  </>
)
