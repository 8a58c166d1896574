/*
 * Lets the buyer set quantities of tickets and snacks for a showing, holds the tickets with the
 * service and opens the seats page with the held order. Tickets and snacks are fetched side by
 * side into two Fetched blocs, whose answers also carry the chosen quantities. The steppers change
 * those answers through `step`, the cards draw them, and `taken` picks out the chosen items when
 * the buyer goes on. While the tickets are being held the choice can't be changed, so what was
 * sent and what goes on the order agree.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Stepper } from '@/common/ui/input/stepper'
import { BaseCard, BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { mapResult } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import { countOf } from '../cinema-amounts'
import { fetchSnacks, fetchTicketTypes, holdTickets } from '../cinema-api'
import { type CinemaOrder, holdTime } from '../cinema-order'
import type { Snack, TicketType } from '../ticket-type'
import { FilmRow } from '../views/film-row'
import { limit, step } from './choose-quantity'
import { ShowingTitle } from './showing-title'

/** How many tickets the buyer takes for a showing, and what they eat there. Going on holds the tickets. */
export default function TicketChoicePage({ order }: { order: CinemaOrder }) {
  const types = useOwnBloc(() => new Fetched<readonly TicketType[]>(() => fetchProposed(order)))
  // Kept apart from the tickets, so that snacks which fail to load don't keep the buyer from going
  // on.
  const snacks = useOwnBloc(() => new Fetched<readonly Snack[]>(() => fetchSnacks(order)))
  const [isHolding, setIsHolding] = useState(false)
  // It is 0 until the ticket types have come, and after a failure too, which keeps the button
  // below without an action.
  const count = countOf(useItems(types))
  const navigator = useNavigator()
  const page = useRoute()
  const close = useClose()
  useEffect(() => {
    void types.load()
    void snacks.load()
  }, [types, snacks])

  const goOn = useOneAtATime(async () => {
    // Picked once before the wait: the same list goes to the service and onto the order.
    const tickets = taken(types)
    setIsHolding(true)
    const held = await holdTickets(order, tickets)
    // Lifted for either answer, so that after a failure the buyer can change the quantities and
    // try again.
    setIsHolding(false)
    // If the buyer has gone elsewhere during the wait, neither the seats page nor a dialog may
    // come up over what they are looking at now.
    if (!navigator.isTop(page)) return
    if (held.ok) {
      // The time left is counted from the moment the answer arrives, by the device's clock:
      // `holdTime` is 300,000 ms, so an answer at 10:00:00 gives the buyer until 10:05:00. This
      // page goes along as `ticketsPage`, where an expired hold leads back to.
      await openPage('cinemaSeats', {
        order: {
          ...order,
          bookingSession: held.value,
          heldUntil: Date.now() + holdTime,
          tickets,
          snacks: taken(snacks),
          ticketsPage: page,
        },
      })
      return
    }
    // Only the service's own no is about this showing: for the rest another try may do.
    const isRefused = held.failure.kind === 'refused'
    const answer = await showBilvoDialog({
      title: 'Xin lỗi!',
      content: goodsFailureText(held.failure),
      barrierDismissible: true,
      singleButtonBuilder: { buttonText: isRefused ? 'Quay lại' : 'Đã hiểu' },
    })
    // Both conditions matter: a refusal leads away from this showing, but not without an answer
    // from the dialog.
    if (answer && isRefused) close()
  })

  // The limit for tickets is on all types together. Below it a row may grow up to the limit; once
  // the sum reaches it, each row's most becomes the quantity it has, so it can go down but not up.
  // With 3 of one type and the rest of another, neither can grow until one is lowered. Snacks have
  // the limit for each row on its own.
  return (
    <BannerPage title={<ShowingTitle order={order} />} leading={<BackButton />}>
      <div className="flex size-full flex-col">
        <Scroller className="min-h-0 grow">
          {/* What is being held stays as it is. */}
          <div inert={isHolding} className="flex flex-col gap-12 p-12 text-14 text-utility-ink">
            <BaseCard className="p-12" hasShadow={false}>
              <FilmRow film={order.film} />
            </BaseCard>
            <Choice title="Chọn vé" items={types}>
              {(type, place) => (
                <Row
                  item={type}
                  max={count < limit ? limit : type.quantity}
                  onStep={(by) => step(types, place, by)}
                />
              )}
            </Choice>
            <Choice title="Chọn đồ ăn" items={snacks} isOptional>
              {(snack, place) => (
                <Row
                  item={snack}
                  max={limit}
                  picture={snack.picture}
                  description={snack.description}
                  onStep={(by) => step(snacks, place, by)}
                />
              )}
            </Choice>
          </div>
        </Scroller>
        <BottomButton label="Tiếp tục" onTap={count > 0 && !isHolding ? goOn : undefined} />
      </div>
    </BannerPage>
  )
}

/** Most buyers take two of the first type that can be had. */
const fetchProposed = async (order: CinemaOrder) =>
  mapResult(await fetchTicketTypes(order), (types) => {
    // A type without a price can't be had. Prices of undefined, 90,000 and 120,000 give quantities
    // of 0, 2 and 0. When no type has a price, `first` is -1, which matches no place, and all
    // quantities are 0.
    const first = types.findIndex(({ price }) => price !== undefined)
    return types.map((type, place) => ({ ...type, quantity: place === first ? 2 : 0 }))
  })

/**
 * Draws the caller again when the answer changes. Not loaded yet and failed both look like an
 * empty list here, so whoever must tell them apart reads the answer itself, as Choice does.
 */
const useItems = <T,>(items: Fetched<readonly T[]>): readonly T[] => {
  const { answer } = useBloc(items)
  return answer?.ok ? answer.value : []
}

/**
 * Reads the state directly instead of through a hook, so it can be called in `goOn`, even after a
 * wait. Items at 0 are left out, and snacks that never loaded give an order without snacks.
 */
function taken<T extends { quantity: number }>({ state: { answer } }: Fetched<readonly T[]>): readonly T[] {
  return answer?.ok ? answer.value.filter(({ quantity }) => quantity > 0) : []
}

interface ChoiceProps<T> {
  title: string
  items: Fetched<readonly T[]>
  /** It comes when there is something to choose. */
  isOptional?: boolean
  /**
   * The place is the item's index in the answer, and the page hands it on to `step`. Sorting or
   * filtering the rows before drawing them would make a stepper change another item.
   */
  children: (item: T, place: number) => ReactNode
}

function Choice<T extends TicketType | Snack>({
  title,
  items,
  isOptional = false,
  children,
}: ChoiceProps<T>) {
  const { isLoading, answer } = useBloc(items)
  // Undefined before an answer and false after a failure, so it is true for nothing but a good
  // answer without items.
  const isEmpty = answer?.ok && answer.value.length === 0
  // An optional card stays away while it first loads and when there is nothing to sell, but a
  // failure does show it, with the button to try again.
  if (isOptional && (!answer || isEmpty)) return null
  return (
    <BaseCardWithTitle title={title} hasShadow={false}>
      {answer?.ok ? (
        <ul aria-label={title} className="divide-y divide-line">
          {answer.value.map((item, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they stay at their places
            <li key={place} aria-label={item.name}>
              {children(item, place)}
            </li>
          ))}
        </ul>
      ) : isLoading || !answer ? (
        <div className="flex justify-center p-24">
          <CircularLoading size={24} />
        </div>
      ) : (
        <p className="flex items-center justify-between gap-12 px-12 pb-12">
          {goodsFailureText(answer.failure)}
          <button type="button" className="shrink-0 p-8 text-info" onClick={() => void items.load()}>
            Thử lại
          </button>
        </p>
      )}
      {!isOptional && isEmpty && <p className="px-12 pb-12 text-muted">Suất chiếu này chưa bán vé.</p>}
      {!isOptional && answer?.ok && !isEmpty && countOf(answer.value) === 0 && (
        <p role="alert" className="p-12 text-brand">
          Bạn chưa chọn loại vé.
        </p>
      )}
    </BaseCardWithTitle>
  )
}

interface RowProps {
  item: TicketType | Snack
  /**
   * The most this row may reach at the moment, worked out by the page at each render.
   */
  max: number
  picture?: string | undefined
  description?: string | undefined
  onStep: (by: 1 | -1) => void
}

/**
 * A missing price means sold out: the row says so and its stepper gets 0 as its most. The test is
 * against undefined, so an item with a price of 0 can still be taken.
 */
const Row = ({ item: { name, price, quantity }, max, picture, description, onStep }: RowProps) => (
  <div className="flex items-center gap-12 p-12">
    {picture && <ImageEx url={picture} fit="cover" className="h-40 w-60 shrink-0 rounded-4" />}
    <div className="min-w-0 grow">
      <p>{name}</p>
      {description && <p className="text-12 text-muted">{description}</p>}
      <p className="font-bold">{price === undefined ? 'Tạm hết' : formatCurrencyD(price)}</p>
    </div>
    <Stepper
      value={quantity}
      max={price === undefined ? 0 : max}
      size={28}
      onStep={(isMore) => onStep(isMore ? 1 : -1)}
    />
  </div>
)
