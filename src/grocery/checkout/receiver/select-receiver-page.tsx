/*
 * Fetches the buyer's receivers, lets them pick, add, change or delete one, and closes with the
 * receiver that results. Picking closes at once, while adding and changing go through the bottom
 * sheet, whose outcome decides between closing, loading again and staying. The fetch is told who
 * takes the order so far, and the `isSelected` marks in its answer drive both the marked card and
 * the form that opens by itself.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { getReceivers, type ReceiverEntity } from '@/grocery/base/orders/receivers-api'
import { AddButton } from '@/grocery/base/ui/add-button'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { ReceiverInfoItem } from './receiver-info-item'
import { showReceiverBottomSheet } from './show-receiver-bottom-sheet'

export interface SelectReceiverArguments {
  /** Who takes the order so far. */
  receiverId: string
  phone: string
  name: string
  /** Opens that one's form as soon as the list is there. */
  isEditImmediately?: boolean
}

/** The buyer's receivers. It closes with the one that was chosen, added or changed. */
export default function SelectReceiverPage({
  isEditImmediately = false,
  ...chosen
}: SelectReceiverArguments) {
  // `chosen` is what remains of the arguments: the id, phone and name of the present receiver.
  const receivers = useOwnBloc(() => new Fetched(() => getReceivers(chosen)))
  const { isLoading, answer } = useBloc(receivers)
  // Says only that the notice about the limit is showing. It is set by a tap on the add button,
  // not by the length of the list.
  const [isFull, setIsFull] = useState(false)
  const close = useClose<ReceiverEntity>()

  const load = async () => {
    const list = await receivers.load()
    const selected = list?.find(({ isSelected }) => isSelected)
    // This holds for each load, so after a retry or a deletion the form opens too if a selected
    // receiver is in the list. A failed load has no list and opens nothing.
    if (isEditImmediately && selected) await write(selected)
  }
  const write = async (receiver?: ReceiverEntity) => {
    const outcome = await showReceiverBottomSheet(receiver)
    // The order matters: 'deleted' is a truthy string and would otherwise be handed to `close` as
    // if it were a receiver. After a deletion the page stays and loads again, a receiver closes
    // it, and an undefined outcome changes nothing.
    if (outcome === 'deleted') await load()
    else if (outcome) close(outcome)
  }
  const start = useEffectEvent(load)
  // The empty dependency list ties the first load to mounting; the effect event still reaches the
  // present `load`.
  useEffect(() => void start(), [])

  const list = answer?.ok ? answer.value : []
  // The same button has one of three places: in the middle of an empty page, below the cards for
  // one to four receivers, and in a fixed footer from five on, where a long list can't scroll it
  // away. With 49 receivers it opens the form, with 50 it shows the notice.
  const addButton = (
    <AddButton
      label="Thêm người nhận"
      testId="add_receive_user_info_label"
      onTap={() => (list.length < 50 ? void write() : setIsFull(true))}
    />
  )
  // `relative` makes the page the frame for the spinner and the notice, which are laid over the
  // content, so the list stays in place during a reload.
  return (
    <main className="relative flex size-full flex-col bg-surface">
      <PageBar title="Chọn người nhận hàng" />
      {answer && !answer.ok && (
        <NothingFound
          image="img_chi1"
          title="Không lấy được thông tin địa chỉ"
          message="Thử lại bạn nhé."
          buttonText="Thử lại"
          onPressed={() => void load()}
        />
      )}
      {answer?.ok && list.length === 0 && (
        <div className="flex grow flex-col items-center justify-center gap-16 px-16">
          <ZVResourceImage image="img_empty" width={140} height={140} />
          <p className="text-muted">Thêm thông tin người nhận hàng bạn nhé.</p>
          {addButton}
        </div>
      )}
      {list.length > 0 && (
        <>
          <Scroller className="min-h-0 grow p-16">
            <ul className="flex flex-col gap-16">
              {list.map((receiver) => (
                <li key={receiver.hash}>
                  <ReceiverInfoItem
                    receiver={receiver}
                    onSelected={() => close(receiver)}
                    onEdit={() => void write(receiver)}
                  />
                </li>
              ))}
            </ul>
            {list.length < 5 && <div className="mt-16">{addButton}</div>}
          </Scroller>
          {list.length >= 5 && (
            <footer className="shrink-0 bg-white px-16 pt-12 pb-[max(12px,env(safe-area-inset-bottom))]">
              {addButton}
            </footer>
          )}
        </>
      )}
      {isLoading && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
      {isFull && (
        <div className="absolute inset-x-16 bottom-56">
          <NoticeBar
            type="error"
            snackBarStyle="dark"
            message="Chỉ tạo tối đa 50 thông tin người nhận."
            buttonTitle="Đã hiểu"
            onTapButton={() => setIsFull(false)}
          />
        </div>
      )}
    </main>
  )
}
