/*
 * Asks for the ways of delivery on mount and hands the chosen one to the door flow or the station
 * flow. The same load function serves the first request and the retry button, and starts the flow
 * itself when exactly one way comes back. A spinner is drawn during the request, nothing for a
 * single way, and otherwise the list or the failure message.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { type DeliveryMethodEntity, fetchDeliveryMethod } from './delivery-method-api'
import { goToDoor, goToStation } from './delivery-method-flows'

export interface DeliveryMethodArguments {
  productsSelectedIds: readonly string[]
  productsSelectedHashes?: readonly string[]
  requestProductForCheckout?: boolean
}

/** Asks a buyer who has no station yet how the order is to reach them, and goes on from there. */
export default function DeliveryMethodPage({ productsSelectedIds }: DeliveryMethodArguments) {
  const methods = useOwnBloc(() => new Fetched(() => fetchDeliveryMethod(productsSelectedIds)))
  const { isLoading, answer } = useBloc(methods)
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, true)
  const leave = useClose()
  const navigator = useNavigator()
  const route = useRoute()

  // The flow gets leave along with the params, so that it can close this sheet at the moment that
  // suits it.
  const take = ({ type, params }: DeliveryMethodEntity) =>
    (type === 'D2D' ? goToDoor : goToStation)({ params, leave })
  const load = async () => {
    const [only, another] = (await methods.load())?.deliveryMethods ?? []
    // Stops for no way at all, for two or more, and for a page closed during the request. Without
    // the last check an address form could open after the buyer has turned away.
    if (!only || another || !navigator.isOpen(route)) return
    // Where there is nothing to choose, the way begins by itself, and the empty sheet goes with it.
    await take(only)
    // Also reached when the buyer backs out of the flow. The page draws nothing for a single way,
    // so staying open would leave an empty page on the stack.
    leave()
  }
  // Lets the effect run on mount with an empty dependency list and still call the current load.
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  if (isLoading)
    return (
      <div className="h-200">
        <CentredSpinner />
      </div>
    )
  // A failed answer and an empty list end alike: both give zero methods, and so the message with
  // the retry button.
  const { title = '', deliveryMethods = [] } = answer?.ok ? answer.value : {}
  if (deliveryMethods.length === 1) return null
  return (
    <section ref={sheet} className="rounded-t-8 bg-white pt-8 pb-[env(safe-area-inset-bottom)]">
      <SheetHeading title="" />
      {deliveryMethods.length === 0 ? (
        <NothingFound
          image="img_chi1"
          imageClassName="pb-16"
          message="Có lỗi xảy ra, vui lòng thử lại."
          buttonText="Thử lại"
          onPressed={() => void load()}
        />
      ) : (
        <div className="px-16 pt-8">
          <h2 className="line-clamp-2 text-16 leading-20 font-bold">{title}</h2>
          <ul className="py-16">
            {deliveryMethods.map((method) => (
              <li key={method.upperText} className="mb-16 last:mb-0">
                <DeliveryMethod method={method} onTap={() => void take(method)} />
              </li>
            ))}
          </ul>
        </div>
      )}
    </section>
  )
}

interface DeliveryMethodProps {
  method: DeliveryMethodEntity
  onTap: () => void
}

/**
 * The pictures have empty alt texts, so the button's accessible name is made of the upper and the
 * lower text, starting with the upper.
 */
const DeliveryMethod = ({ method, onTap }: DeliveryMethodProps) => (
  <button
    type="button"
    onClick={onTap}
    className="flex w-full items-center gap-12 rounded-4 border border-surface p-8 text-left text-body"
  >
    <GroceryPicture url={method.iconImage} alt="" width={24} height={24} fit="contain" className="shrink-0" />
    <span className="flex min-w-0 grow flex-col gap-4">
      <b className="truncate">{method.upperText}</b>
      <span className="truncate text-12">{method.lowerText}</span>
    </span>
    <GroceryPicture url={method.nextImage} alt="" width={24} height={24} fit="contain" className="shrink-0" />
  </button>
)
