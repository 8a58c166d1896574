/*
 * Lets a buyer add, edit or delete a delivery address, with its areas chosen from lists or filled
 * in from a point on the map. Typed values live in `entered`; a picked point is kept apart in
 * `picked`, because it outlives later corrections of the text. The counter `picks` lets a slow
 * lookup of areas notice that the buyer has moved on. Saving checks the form, finds a point for
 * the address, sends it and closes the page with the result; if no point is found, the buyer is
 * offered the map instead.
 */
import { useEffect, useRef, useState } from 'react'
import { chooseRegion } from '@/address/book/form/choose-region'
import { getCurrentLocation, getLocationFromAddress } from '@/common/location/current-location'
import { getConfig, getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { goodsFailureText } from '@/common/services/goods-client'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { TextField } from '@/common/ui/input/text-field'
import { phoneValidator } from '@/common/ui/input/validators'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useClose, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../base/check-form'
import { askPermissionLocationGas, openGPSSettingsDialog } from '../../base/location/location-request'
import {
  type Area,
  deleteAddress,
  fetchDistricts,
  fetchProvinces,
  fetchWards,
  saveAddress,
} from '../delivery-api'
import { DeliveryAddress, receiverOf } from '../delivery-records'
import type { Sort } from '../sort'
import { findDistrict, findProvince, findWard, streetOf } from './match-area'
import { type PickedPlace, pickOnMap } from './pick-on-map'
import { unknownPlace } from './unknown-place'

/**
 * An address with an addressId is edited; without one, the page adds a new address, even if other
 * fields are filled in already.
 */
export interface AddressFormProps {
  sort: Sort
  address?: DeliveryAddress
}

/**
 * What the page closes with, so that its opener can tell a saved address from a deleted one.
 */
export type AddressFormResult = { saved: DeliveryAddress } | { deletedId: number }

/**
 * The form's own shape: a single name and whole areas, unlike DeliveryAddress, which has two name
 * parts and separate ids and names. enteredIn converts one way, `send` the other.
 */
interface Entered {
  name: string
  phone: string
  province?: Area | undefined
  district?: Area | undefined
  ward?: Area | undefined
  street: string
}

/** Who gets a delivery of gas or water, and where. */
export default function AddressFormPage({ sort, address }: AddressFormProps) {
  const { merchantUser, wallet } = useTirselUser()
  const close = useClose<AddressFormResult>()
  const page = useRoute()
  const form = useRef<HTMLFormElement>(null)
  // The function runs for the first render only, so later changes of the user's profile don't
  // overwrite what has been typed.
  const [entered, setEntered] = useState<Entered>(() =>
    address
      ? enteredIn(address)
      : { name: merchantUser?.fullName ?? '', phone: merchantUser?.phone ?? '', street: '' },
  )
  /** Its point holds even when the buyer corrects the areas: those that the map tells are often unknown here. */
  const [picked, setPicked] = useState<PickedPlace>()
  // Goes up whenever an area is changed through `change`. A ref, because running lookups must see
  // the newest number, and because no render depends on it.
  const picks = useRef(0)
  // It tells how phone numbers begin.
  useEffect(() => void getConfig(), [])
  // `in` asks whether the key is there, not whether it has a value, so clearing an area counts as
  // a change too. The update builds on the state before it, which keeps changes made in quick
  // succession or after an await from undoing each other.
  const change = (change: Partial<Entered>) => {
    if ('province' in change || 'district' in change || 'ward' in change) picks.current++
    setEntered((before) => ({ ...before, ...change }))
  }

  const chooseProvince = async () => {
    const province = await chooseRegion({
      title: 'Chọn Tỉnh/Thành phố',
      currentId: entered.province?.id,
      load: () => fetchProvinces(sort),
    })
    if (!province) return
    // The lower areas belong to the old province, so they are cleared with it. The new province is
    // handed on as an argument, since `entered` in this closure still holds the old one. If the
    // buyer leaves the next list without choosing, the province stays and the empty fields keep
    // the form from passing its check.
    change({ province, district: undefined, ward: undefined })
    await chooseDistrict(province)
  }
  const chooseDistrict = async (province: Area) => {
    const district = await chooseRegion({
      title: 'Chọn Quận/Huyện',
      currentId: entered.district?.id,
      load: () => fetchDistricts(sort, province.id),
    })
    if (!district) return
    change({ district, ward: undefined })
    // Goes on to the wards in the same way, with the new district as argument.
    await chooseWard(district)
  }
  const chooseWard = async (district: Area) => {
    const ward = await chooseRegion({
      title: 'Chọn Phường/Xã',
      currentId: entered.ward?.id,
      load: () => fetchWards(sort, district.id),
    })
    if (ward) change({ ward })
  }

  /** Fills in the address of a place, as far as the service knows its areas. */
  const take = async (place: PickedPlace) => {
    // This must come before the counter is read: it raises the counter itself, which also makes an
    // earlier lookup outdated. If it goes from 3 to 4 here, this lookup remembers 4; when the
    // buyer then chooses a ward by hand, it becomes 5, and answers that come later are dropped.
    change({ street: streetOf(place), province: undefined, district: undefined, ward: undefined })
    setPicked(place)
    const pick = picks.current
    const isLatest = () => pick === picks.current
    // Sets the areas without touching the counter. Through `change`, the first area found would
    // make this very lookup outdated.
    const fill = (change: Partial<Entered>) => setEntered((before) => ({ ...before, ...change }))
    const tell = (failure: Parameters<typeof goodsFailureText>[0]) =>
      void showError(goodsFailureText(failure))

    const provinces = await fetchProvinces(sort)
    // Checked after each request and before its failure is told, so an outdated lookup neither
    // overwrites the buyer's choice nor shows an error for it.
    if (!isLatest()) return
    if (!provinces.ok) return tell(provinces.failure)
    const province = findProvince(provinces.value, place)
    // An area that can't be matched ends the lookup quietly. What was found so far stays, and the
    // buyer chooses the rest.
    if (!province) return
    fill({ province })
    const districts = await fetchDistricts(sort, province.id)
    if (!isLatest()) return
    if (!districts.ok) return tell(districts.failure)
    const district = findDistrict(districts.value, place, province.name)
    if (!district) return
    fill({ district })
    const wards = await fetchWards(sort, district.id)
    if (!isLatest()) return
    if (!wards.ok) return tell(wards.failure)
    // May be undefined when no ward matches, which leaves the field empty.
    fill({ ward: findWard(wards.value, place) })
  }
  const goToMap = useOneAtATime(async () => {
    // The permission comes through a callback rather than as a result, so it is carried out in
    // this variable and counts as refused until the callback says otherwise.
    let isAllowed = false
    await askPermissionLocationGas((isGranted) => {
      isAllowed = isGranted
    })
    if (!isAllowed) return
    const position = await withSpinner(getCurrentLocation())
    // Finding the position can take a while. If the buyer has left the form meanwhile, neither the
    // dialog nor the map may open over another page.
    if (!rootNavigator.isOpen(page)) return
    if (!position) return openGPSSettingsDialog()
    // The lookup of areas isn't awaited, so the wait for the map ends with the choice of a place
    // and not with the requests that follow.
    const picking = pickOnMap(position).then((place) => place && void take(place))
    // The app may keep silent when the buyer turns back.
    await answerOrSilence(picking, page)
  })

  const save = useOneAtATime(async () => {
    if (!checkForm(form.current)) return
    hideKeyboard()
    // Three outcomes: 'unknownPlace' when no point was found, the address when it was saved, and
    // undefined when the request failed.
    const saved = await withSpinner(send())
    if (saved === 'unknownPlace') {
      const answer = await showBilvoDialog({
        ...unknownPlace,
        leftButtonBuilder: { buttonText: 'Đóng' },
        rightButtonBuilder: { buttonText: 'Xem vị trí' },
      })
      // Not awaited, so that saving is over while the buyer is on the map. The point picked there
      // is used at the next save.
      if (answer === 'right') void goToMap()
    } else if (saved) {
      await showBilvoDialog({
        title: 'Chúc mừng',
        content: 'Bạn đã lưu địa chỉ thành công',
        singleButtonBuilder: { buttonText: 'Đóng' },
      })
      // Only after the dialog has been answered, since closing takes the buyer away from this
      // page.
      close({ saved })
    } else void showError('Chưa lưu được địa chỉ, bạn vui lòng thử lại')
  })
  const send = async (): Promise<DeliveryAddress | 'unknownPlace' | undefined> => {
    // Relies on the check in `save`: the areas are typed as optional, but their fields must be
    // filled before this runs. Otherwise the ids below would become NaN.
    const { province, district, ward, street } = entered
    const fullAddress = [street, ward?.name, district?.name, province?.name].join(', ')
    // A point picked on the map comes before all else, even if the text was corrected afterwards.
    // Only without one does pointFor decide.
    const point = picked ?? (await pointFor(address, entered, fullAddress))
    if (!point) return 'unknownPlace'
    // Starts from the existing address, so fields that the form doesn't show, addressId among
    // them, are kept; the entered values then replace theirs.
    const changed: DeliveryAddress = {
      ...(address ?? DeliveryAddress.make({ type: 1 })),
      ...nameParts(entered.name),
      phone: entered.phone,
      email: wallet?.profile?.email || address?.email || '',
      countryId: 'VN',
      ...{ city: province?.name, district: district?.name, ward: ward?.name, street, fullAddress },
      cityId: Number(province?.id),
      districtId: Number(district?.id),
      wardId: Number(ward?.id),
      latitude: point.latitude,
      longitude: point.longitude,
    }
    const answer = await saveAddress(sort, changed)
    // The service may answer without a record, in which case the one that was sent stands in.
    // isDefault is taken from the sent record either way, whatever the answer says.
    return answer.ok ? { ...(answer.value ?? changed), isDefault: changed.isDefault } : undefined
  }

  const remove = useOneAtATime(async () => {
    const id = address?.addressId
    // An address that was never saved has nothing to delete. This also narrows the type for the
    // request.
    if (id === undefined) return
    const choice = await showBilvoDialog({
      title: 'Xóa địa chỉ giao hàng',
      content: 'Bạn sẽ không thể chọn địa chỉ này để nhận hàng sau khi xóa.',
      leftButtonBuilder: { buttonText: 'Đóng' },
      rightButtonBuilder: { buttonText: 'Xóa' },
    })
    // Only the right button deletes; any other answer leaves the address alone.
    if (choice !== 'right') return
    const answer = await withSpinner(deleteAddress(sort, id))
    if (answer.ok) close({ deletedId: id })
    else void showError(goodsFailureText(answer.failure))
  })

  const arrow = <Icon name="chevronDown" className="size-20 text-muted" />
  const { name, phone, province, district, ward, street } = entered
  // District and ward react to a tap only once the area above them is chosen, as their lists are
  // fetched by its id. The button for deleting appears only for a saved address that isn't the
  // default one.
  return (
    <BasePaymentMain
      type="withBar"
      title={address?.addressId === undefined ? 'Thêm địa chỉ mới' : 'Sửa địa chỉ nhận hàng'}
    >
      <div className="flex size-full flex-col">
        <Scroller className="min-h-0 grow">
          <form
            ref={form}
            noValidate
            onSubmit={(event) => event.preventDefault()}
            className="flex flex-col gap-16 bg-white p-16 text-14"
          >
            <TextField
              label="Tên người nhận"
              placeholder="Nhập họ & tên người nhận"
              value={name}
              onChange={(name) => change({ name })}
              validate={(text) => (text.trim() ? undefined : 'Tên không hợp lệ')}
              isClearable
            />
            <div className="grid grid-cols-2 items-start gap-16">
              <TextField
                label="Số điện thoại"
                placeholder="SĐT nhận hàng"
                inputMode="tel"
                value={phone}
                format={(text) => typedPhone(text, phone)}
                onChange={(phone) => change({ phone })}
                validate={(text) =>
                  phoneValidator(phonePrefixesOf(getLocalConfig()))(text) ? undefined : 'SĐT Không hợp lệ'
                }
                isClearable
              />
              <TextField
                label="Tỉnh/Thành phố"
                placeholder="Chọn"
                readOnly
                value={province?.name ?? ''}
                onClick={() => void chooseProvince()}
                validate={(text) => (text ? undefined : 'Chọn Tỉnh/Thành phố')}
                after={arrow}
              />
              <TextField
                label="Quận/Huyện"
                placeholder="Chọn"
                readOnly
                value={district?.name ?? ''}
                onClick={() => province && void chooseDistrict(province)}
                validate={(text) => (text ? undefined : 'Chọn Quận/Huyện')}
                after={arrow}
              />
              <TextField
                label="Phường/Xã"
                placeholder="Chọn"
                readOnly
                value={ward?.name ?? ''}
                onClick={() => district && void chooseWard(district)}
                validate={(text) => (text ? undefined : 'Chọn Phường/Xã')}
                after={arrow}
              />
            </div>
            <TextField
              label="Địa chỉ cụ thể"
              placeholder="Số nhà, đường"
              value={street}
              onChange={(street) => change({ street })}
              validate={(text) => (text.trim() ? undefined : 'Địa chỉ không hợp lệ')}
            />
            <button type="button" onClick={() => void goToMap()} className="self-start text-12 text-info">
              Chọn tọa độ trên bản đồ
            </button>
            {address?.addressId !== undefined && !address.isDefault && (
              <button
                type="button"
                onClick={() => void remove()}
                className="self-start font-medium text-brand"
              >
                Xóa
              </button>
            )}
          </form>
        </Scroller>
        <BottomButton label="Lưu" onTap={() => void save()} />
      </div>
    </BasePaymentMain>
  )
}

/** A longer number isn't cut: that would be somebody else's. */
function typedPhone(text: string, before: string): string {
  // "090 123 4567" becomes "0901234567". One more digit would make 11, so the text from before is
  // kept.
  const digits = text.replace(/\D/g, '')
  return digits.length > 10 ? before : digits
}

const showError = (content: string) =>
  showBilvoDialog({ title: 'Xin lỗi', content, singleButtonBuilder: { buttonText: 'Đóng' } })

function enteredIn(address: DeliveryAddress): Entered {
  // An area needs both its id and its name; with either missing, or an id of 0, the field starts
  // empty and must be chosen. Ids become strings because Area holds them so, and `send` turns them
  // back into numbers.
  const area = (id: number | undefined, name: string | undefined): Area | undefined =>
    id && name ? { id: String(id), name } : undefined
  return {
    name: receiverOf(address),
    phone: address.phone,
    province: area(address.cityId, address.city),
    district: area(address.districtId, address.district),
    ward: area(address.wardId, address.ward),
    street: address.street ?? '',
  }
}

/** "Trần Văn An" is kept as "Trần" and "Văn An". */
function nameParts(name: string) {
  // Splits at any run of spaces, so double ones leave no empty parts. A single word such as "An"
  // becomes the first name, with an empty last name.
  const [firstName = '', ...others] = name.trim().split(/\s+/)
  return { firstName, lastName: others.join(' ') }
}

/** An address that is still the same place keeps its point; another one is looked up by its words. */
async function pointFor(address: DeliveryAddress | undefined, entered: Entered, fullAddress: string) {
  const { latitude, longitude, street, wardId } = address ?? {}
  // Street and ward are enough to compare. The ward's id is a number in the address and a string
  // in the form, hence String: 27 matches "27". For a new address the street is undefined, which
  // equals no entered text, so its point is looked up.
  const isSamePlace = street === entered.street && String(wardId) === entered.ward?.id
  // Compared with undefined rather than tested for truth, so a coordinate of 0 counts as known.
  if (isSamePlace && latitude !== undefined && longitude !== undefined) return { latitude, longitude }
  const found = await getLocationFromAddress(fullAddress)
  // Nothing found is passed on as it is, and `send` answers 'unknownPlace' for it.
  return found && { latitude: found.lat, longitude: found.long }
}
