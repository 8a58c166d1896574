/*
 * Lets the user choose the firm's seat and the nationality of its representative from fetched
 * lists. City, district and ward depend on each other in that order: a choice narrows the next
 * list and unlocks its field. These components keep no state of their own; they read the form from
 * the props and hand updater functions back to its owner.
 */
import { Icon } from '@/common/ui/media/icon'
import { chooseFromList } from '../../base/kit/choose-from-list'
import { Field, FixedField } from '../../base/kit/field'
import { faultIn } from '../rules'
import { type FirmForm, inCity, inDistrict } from './firm-form'
import type { Regions } from './regions'

interface PlaceFieldsProps {
  form: FirmForm
  /**
   * Takes a function of the last form, not a finished form, so an answer that arrives late from an
   * open list is applied to the current values.
   */
  onChange: (change: (form: FirmForm) => FirmForm) => void
  regions: Regions
}

/** Where the firm has its seat, by the licence, and the phone number there. */
export function SeatFields({ form, onChange, regions }: PlaceFieldsProps) {
  const { city, district, ward } = form
  // Without a city the list is empty. With city 1 it holds the districts whose cityID is 1.
  const districts = regions.districts.filter(({ cityID }) => city && cityID === city.cityID)
  // Both numbers have to match, so a districtID needn't be unique across cities. With city 1 and
  // district 11, a ward { cityID: 1, districtID: 11, wardID: 111 } is offered.
  const wards = regions.wards.filter(
    ({ cityID, districtID }) => district && cityID === city?.cityID && districtID === district.districtID,
  )
  return (
    <section aria-label="Trụ sở">
      <h3 className="px-16 pt-16 text-14 font-medium">Trụ sở</h3>
      <p className="px-16 pt-4 text-12 text-muted">Nhập địa chỉ trụ sở trên giấy phép</p>
      <Choice
        title="Tỉnh/Thành phố"
        items={regions.cities}
        chosen={city}
        idOf={({ cityID }) => cityID}
        onChoose={(chosen) => onChange((last) => inCity(last, chosen))}
      />
      <div className="grid grid-cols-2">
        <Choice
          title="Quận/Huyện"
          items={districts}
          chosen={district}
          idOf={({ districtID }) => districtID}
          onChoose={(chosen) => onChange((last) => inDistrict(last, chosen))}
          isLocked={!city}
        />
        <Choice
          title="Phường/Xã"
          items={wards}
          chosen={ward}
          idOf={({ wardID }) => wardID}
          onChoose={(chosen) => onChange((last) => ({ ...last, ward: chosen }))}
          isLocked={!district}
        />
      </div>
      <Field
        title="Địa chỉ"
        placeholder="Ví dụ: 223B Cống Quỳnh"
        maxLength={60}
        value={form.address}
        onChange={(address) => onChange((last) => ({ ...last, address }))}
      />
      <Field
        title="Số điện thoại"
        placeholder="Nhập số điện thoại trên giấy phép kinh doanh"
        keyboard="numeric"
        value={form.phone}
        onChange={(phone) => onChange((last) => ({ ...last, phone }))}
        validate={faultIn.phone}
      />
    </section>
  )
}

export const NationField = ({ form, onChange, regions }: PlaceFieldsProps) => (
  <Choice
    title="Quốc tịch"
    items={regions.nations}
    chosen={form.nation}
    idOf={({ id }) => id}
    onChoose={(nation) => onChange((last) => ({ ...last, nation }))}
  />
)

interface ChoiceProps<T> {
  title: string
  items: readonly T[]
  chosen: T | undefined
  /**
   * The number by which an item is recognised again after the list has closed, so it must be
   * unique among the items offered.
   */
  idOf: (item: T) => number | undefined
  onChoose: (item: T) => void
  /** What it depends on hasn't been chosen yet. */
  isLocked?: boolean
}

function Choice<T extends { name: string }>({
  title,
  items,
  chosen,
  idOf,
  onChoose,
  isLocked = false,
}: ChoiceProps<T>) {
  // The nationality is put in lower case to read well inside the phrase: "Chọn quốc tịch", but
  // "Chọn Quận/Huyện".
  const label = `Chọn ${title === 'Quốc tịch' ? 'quốc tịch' : title}`
  // The list knows just numbers and names, so the answer is led back to the full item by its
  // number. Without an answer nothing is found, and the earlier choice stays.
  const choose = async () => {
    const answer = await chooseFromList({
      title: label,
      items: items.map((item) => ({ id: idOf(item) ?? 0, name: item.name })),
      chosen: chosen && idOf(chosen),
    })
    const item = items.find((item) => answer && idOf(item) === answer.id)
    if (item) onChoose(item)
  }
  // While locked, onTap is left out altogether, so the faded field can't open a list that would be
  // empty.
  return (
    <div className={isLocked ? 'opacity-40' : ''}>
      <FixedField
        title={title}
        value={chosen?.name}
        placeholder={label}
        {...(!isLocked && { onTap: () => void choose() })}
        after={<Icon name="chevronDown" className="size-20 shrink-0 text-faint" />}
      />
    </div>
  )
}
