/*
 * Draws the part of the checkout page that names the recipient and the address, with a button for
 * picking another one. Both components read the shared checkout session through useBloc, so a new
 * model or another carrier code redraws them. The section decides between the address and a
 * warning; the address then picks its own layout by the chosen carrier, because for one that comes
 * at once it offers a way to correct the pin on the map.
 */
import { type CustomerAddress, nameAndPhoneNumber } from '@/address/book/customer-address'
import { currentAddress } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { SmallBadgeLabel } from '@/common/ui/kit/badges'
import { SmallButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { useBloc } from '@/platform/state/use-bloc'
import { AddressHint } from './address-hint'
import { chooseAddress, pinAddress } from './choose-address'
import { comesAtOnce } from './instant-carriers'

/** Where the order goes. */
export function AddressSection() {
  const { model, errors } = useBloc(checkout)
  if (!model) return null
  const address = currentAddress(model)
  // The newest error wins. The || also lets an empty message fall back to the default text, which
  // ?? would not do. The result is rendered as HTML, and only while there is no address.
  const missing =
    errors.at(-1)?.message ||
    'Sản phẩm chỉ giao tại quầy gửi hàng. Chọn quầy tại trang Bách hóa tươi Zorvo bạn nhé.'
  return (
    <section className="relative bg-white p-16 text-14">
      {model.notice && (
        <p className="mb-12 flex gap-8 rounded-8 bg-info-tint p-12">
          <StatusIcon status="information" />
          {model.notice}
        </p>
      )}
      <div className="flex justify-between">
        <h2 className="font-bold">Thông tin nhận hàng</h2>
        <button type="button" onClick={chooseAddress} className="-m-8 p-8 text-info">
          Thay đổi
        </button>
      </div>
      {address ? (
        <Address address={address} />
      ) : (
        <div className="mt-12 flex gap-8 rounded-8 bg-warning-tint p-12">
          <StatusIcon status="warning" />
          <HtmlView html={missing} className="min-w-0 grow" />
        </div>
      )}
      {address && <AddressHint />}
    </section>
  )
}

function Address({ address }: { address: CustomerAddress }) {
  const { carrierCode, model } = useBloc(checkout)
  const { fullAddress, stationTitle, addressTypeId, addressTypeName } = address
  // Undefined while the chosen code is not in the list; the plain layout is then used.
  const carrier = model?.shipping?.carriers.find(({ code }) => code === carrierCode)
  // The box with the edit button needs a carrier that comes at once and has no error; with an
  // error text the plain layout returns. There a type of 0, or one without a name, gets no badge,
  // type 1 gets the warning colour and the others the info colour.
  return (
    <div className="mt-8">
      <p className="font-bold">{nameAndPhoneNumber(address)}</p>
      {stationTitle && <HtmlView html={stationTitle} className="mt-4" />}
      {carrier && comesAtOnce(carrier) && carrier.error === '' ? (
        <div className="mt-8 flex items-center gap-12 rounded-8 border border-line p-12">
          <p className="min-w-0 grow text-body">
            <b className="block">Địa chỉ đang chọn:</b>
            {fullAddress}
          </p>
          <SmallButton style="Ghost" label="Sửa" onTap={() => void pinAddress(carrierCode)} />
        </div>
      ) : (
        <p className="mt-4 text-body">
          {addressTypeId !== 0 && addressTypeName && (
            <span className="mr-8">
              <SmallBadgeLabel
                label={addressTypeName}
                textColor="white"
                backgroundColor={addressTypeId === 1 ? 'var(--color-warning)' : 'var(--color-info)'}
              />
            </span>
          )}
          {fullAddress}
        </p>
      )}
    </div>
  )
}
