import { type ReactNode, useEffect, useId } from 'react'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { TextField } from '@/common/ui/input/text-field'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { hideKeyboard, useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { type VerifyAddressD2DResponse, verifyAddressD2D } from '../address-api'
import type { CustomerAddress } from '../customer-address'
import { AddressBloc, errorsOf, writtenAddress } from './address-bloc'
import { chooseDistrict, chooseProvince, chooseWard } from './choose-region'
import type { RegionData, RegionType } from './region-records'

export interface AddAddressProps {
  /** The address to be changed; without it, a new one is written. */
  address?: CustomerAddress
  /** For a delivery to the door: the saved address is checked, and the page stays open while this decides. */
  onVerified?: (verification: VerifyAddressD2DResponse, addressId: string) => void
  /** More for that check, as a link's query. */
  extraQuery?: string
  /** Where going without an address ends more than this page: the buyer is asked, and this then does it. */
  onLeave?: () => void
}

/** The form of an address. It closes with the id of the saved one. */
export default function AddAddress({ address, onVerified, extraQuery, onLeave }: AddAddressProps) {
  const bloc = useOwnBloc(() => new AddressBloc(address))
  useEffect(() => void bloc.load(), [bloc])
  const form = useBloc(bloc)
  const errors = errorsOf(form)
  const close = useClose<string>()

  const leave = async () => {
    if (await wantsToLeave()) onLeave?.()
  }
  useBackHandler(() => {
    if (form.isSaving) return true
    if (onLeave) void leave()
    return onLeave !== undefined
  })

  const save = useOneAtATime(async () => {
    hideKeyboard()
    const saved = await bloc.save()
    if (!saved.ok) {
      const { failure } = saved
      const isShown = failure.kind === 'refused' && failure.invalidFields[0]?.field === 'telephone'
      if (!isShown)
        showToast((failure.kind === 'refused' && failure.message) || tryAgain, { status: 'warning' })
      return
    }
    const { addressId } = saved.value
    if (!onVerified) return close(addressId)
    // Whoever left meanwhile would be led on from another page.
    bloc.change({ isSaving: true })
    const verification = await verifyAddressD2D(saved.value, extraQuery)
    bloc.change({ isSaving: false })
    if (verification.ok) onVerified(verification.value, addressId)
    else showToast(tryAgain, { status: 'warning' })
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <header className="shrink-0 border-b border-line pt-[env(safe-area-inset-top)]">
        <Toolbar
          centerTitle
          className="h-48"
          leading={<BackButton {...(onLeave && { onClick: leave })} className="size-48 text-muted" />}
          title={<h1 className="font-medium">{address ? 'Sửa địa chỉ' : 'Thêm địa chỉ mới'}</h1>}
        />
      </header>
      <Scroller className="min-h-0 grow px-16 pb-24">
        <AddressField
          label="Tên người nhận"
          text={form.name}
          maxLength={50}
          error={errors.name}
          autoCapitalize="words"
          onChange={(name) => bloc.change({ name })}
        />
        {/* A whole phone number has room beside its clear button, on narrow phones, too. */}
        <div className="grid grid-cols-[minmax(152px,1fr)_minmax(0,1fr)] gap-x-12">
          <AddressField
            label="Số điện thoại"
            text={form.phone}
            maxLength={10}
            error={errors.phone}
            inputMode="tel"
            format={(text) => text.replace(/\s/g, '')}
            onChange={(phone) => bloc.change({ phone })}
          />
          <RegionField label="Tỉnh/Thành phố" region={form.city} onTap={() => fillRegions(bloc, 'city')} />
          <RegionField
            label="Quận/Huyện"
            region={form.district}
            onTap={() => fillRegions(bloc, 'district')}
          />
          <RegionField label="Phường/Xã" region={form.ward} onTap={() => fillRegions(bloc, 'ward')} />
        </div>
        <AddressField
          label="Địa chỉ cụ thể"
          text={form.street}
          maxLength={250}
          error={errors.street}
          onChange={(street) => bloc.change({ street })}
        />
        <AddressTypes
          types={form.addressTypes}
          selectedId={form.addressTypeId}
          onSelected={(addressTypeId) => bloc.change({ addressTypeId })}
        />
      </Scroller>
      <footer className="shrink-0 border-t border-line px-16 pt-12 pb-[max(12px,env(safe-area-inset-bottom))]">
        <WideButton
          style={writtenAddress(form) && !form.isSaving ? 'Primary' : 'Disable'}
          label="Giao đến địa chỉ này"
          onTap={save}
        />
      </footer>
      {form.isSaving && (
        <div role="status" className="absolute inset-0 flex items-center justify-center">
          <BrandSpinner />
        </div>
      )}
    </main>
  )
}

const wantsToLeave = async () =>
  (await showBilvoDialog({
    title: 'Xác nhận',
    content: 'Chưa lưu địa chỉ mới, bạn chắc chắn muốn thoát?',
    leftButtonBuilder: { buttonText: 'Thoát' },
    rightButtonBuilder: { buttonText: 'Ở lại' },
  })) === 'left'

const tryAgain = 'Có lỗi xảy ra, vui lòng thử lại'

/** Lets the buyer choose a region, and then those below it that are missing. */
async function fillRegions(bloc: AddressBloc, level: 'city' | 'district' | 'ward'): Promise<void> {
  hideKeyboard()
  const { city, district, ward } = bloc.state
  if (level === 'city' || !city) {
    const chosen = await chooseProvince(city?.id)
    if (!chosen || chosen.id === city?.id) return
    bloc.chooseCity(chosen)
    return fillRegions(bloc, 'district')
  }
  if (level === 'district' || !district) {
    const chosen = await chooseDistrict(city.id, district?.id)
    if (!chosen || chosen.id === district?.id) return
    bloc.chooseDistrict(chosen)
    return fillRegions(bloc, 'ward')
  }
  const chosen = await chooseWard(district.id, ward?.id)
  if (chosen) bloc.change({ ward: chosen })
}

interface AddressFieldProps {
  label: string
  text: string | undefined
  maxLength: number
  error: string | undefined
  onChange: (text: string) => void
  format?: (text: string) => string
  inputMode?: 'tel'
  autoCapitalize?: 'words'
}

const AddressField = ({ text = '', maxLength, format = (typed) => typed, ...field }: AddressFieldProps) => (
  <TextField
    {...field}
    value={text}
    // What is too long isn't taken at all: half a pasted number would be a wrong one.
    format={(typed) => (format(typed).length > maxLength ? text : format(typed))}
    isClearable
    className="mt-16"
    labelClassName={labelStyle}
  />
)

interface RegionFieldProps {
  label: string
  region: RegionData | undefined
  onTap: () => void
}

function RegionField({ label, region, onTap }: RegionFieldProps) {
  const id = useId()
  return (
    <div className="mt-16">
      <span id={id} className={`mb-8 block ${labelStyle}`}>
        {label}
      </span>
      <button
        type="button"
        aria-labelledby={`${id} ${id}-region`}
        onClick={onTap}
        className="flex h-48 w-full items-center gap-4 rounded-4 border border-line-strong pr-8 pl-16 text-left"
      >
        <span id={`${id}-region`} className={`min-w-0 grow truncate ${region ? '' : 'text-muted'}`}>
          {region ? region.name || 'Không có' : 'Chọn'}
        </span>
        <Icon name="chevronDown" className="size-20 text-muted" />
      </button>
    </div>
  )
}

const labelStyle = 'text-12 text-muted'

interface AddressTypesProps {
  types: readonly RegionType[]
  selectedId: number
  onSelected: (id: number) => void
}

/** A second tap takes the choice back. */
function AddressTypes({ types, selectedId, onSelected }: AddressTypesProps): ReactNode {
  if (types.length === 0) return null
  return (
    <fieldset className="mt-16">
      <legend className={`mb-8 ${labelStyle}`}>Chọn loại địa chỉ</legend>
      <div className="flex flex-wrap gap-8">
        {types.map(({ addressTypeId, addressTypeName }) => {
          const isSelected = addressTypeId === selectedId
          return (
            <button
              key={addressTypeId}
              type="button"
              aria-pressed={isSelected}
              onClick={() => onSelected(isSelected ? 0 : addressTypeId)}
              className={`h-36 rounded-full border px-16 ${isSelected ? 'border-brand bg-brand-tint text-brand' : 'border-line-strong text-muted'}`}
            >
              {addressTypeName}
            </button>
          )
        })}
      </div>
    </fieldset>
  )
}
