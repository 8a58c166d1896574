/*
 * Lists the cards held by a CardMarks and offers copying, help, marking, sending and topping up.
 * The marks object is the shared state: the page renders the list it publishes, sends changes back
 * through turn, and shows a toast for each message on its failed signal. Menus answer with the
 * index of the pressed entry, and the handlers act on that index.
 */
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { copyText } from '@/platform/device/copy-text'
import { setting } from '@/platform/settings/setting'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { Cards } from '../../base/orders/card-meta-data'
import { topUpWithCard } from '../../base/orders/top-up-with-card'
import { BoughtCard } from './bought-card'
import type { CardMarks } from './card-marks'
import { codesToCopy } from './card-texts'
import { chooseAction } from './choose-action'
import { showSendSheet } from './send-sheet'

/** The codes of the cards that were bought with an order, and what can be done with them. */
export default function BoughtCardsPage({ marks }: { marks: CardMarks }) {
  const { order } = marks
  const cards = useBloc(marks)
  // Failures of marking arrive here and not as a result of turn, so openMark has no error handling
  // of its own.
  useSignal(marks.failed, (message) => showToast(message, { status: 'error' }))
  const { category, provider } = order

  // The order of the entries matters: 0 copies and 1 opens the help, so moving an entry means
  // changing the tests below. Any other answer does nothing.
  const openMenu = async () => {
    const chosen = await chooseAction('Sao chép mã thẻ', [
      { icon: 'assets/payment/course/ic_copy.svg', label: 'Sao chép tất cả mã thẻ' },
      { icon: 'assets/payment/icon_order_help.svg', label: 'Hướng dẫn' },
    ])
    if (chosen === 0) await copyAll(cards)
    // helpFor gives 'game-card' and 'data-card' the same help page; every other category, an
    // absent one included, gets the scratch card page.
    if (chosen === 1) await showWebViewScreen({ url: helpFor(category) })
  }
  // The place is the card's index in the list that marks publishes, and turn finds the card by it,
  // so the list mustn't be filtered or sorted before it is rendered.
  const openMark = async (place: number, { isUsed }: Cards) => {
    const label = isUsed ? 'Đánh dấu chưa dùng' : 'Đánh dấu đã dùng'
    const icon = 'assets/payment/icon_double_check.svg'
    // The menu has a single entry, named after the state the card would change to, so 0 is the
    // only answer that turns the mark.
    if ((await chooseAction('Đánh dấu mã thẻ', [{ icon, label }])) === 0) await marks.turn(place)
  }
  // The press is logged before the sheet opens, so it counts even if the buyer then sends nothing.
  const send = (card: Cards) => {
    logButton('send')
    void showSendSheet(order, card)
  }
  // Category and provider belong to the whole order; only the code comes from the card. Game cards
  // never get here, as their row receives no onTopUp.
  const topUp = ({ pin = '' }: Cards) => {
    logButton('charge')
    void topUpWithCard({ category, provider, pin })
  }

  return (
    <BannerPage
      title="Danh sách mã thẻ"
      centerTitle
      leading={<BackButton />}
      actions={[
        <BouncingButton
          key="menu"
          label="Tùy chọn"
          onPressed={() => void openMenu()}
          className="flex size-40 items-center justify-center"
        >
          <ImageEx url="assets/payment/icon_order_more.png" color="white" className="size-22" />
        </BouncingButton>,
      ]}
    >
      {cards.length === 0 ? (
        <p className="flex size-full items-center justify-center whitespace-pre-line bg-line p-24 text-center font-bold text-18">
          {
            'Thông tin mã thẻ đang được cập nhật hoặc đã quá hạn lưu trữ (sau 3 tháng).\nVui lòng thử lại sau.'
          }
        </p>
      ) : (
        <Scroller className="bg-line px-16 pt-16 pb-[env(safe-area-inset-bottom)]">
          <ul>
            {cards.map((card, place) => (
              <BoughtCard
                key={card.serialId ?? card.pin ?? place}
                card={card}
                picture={order.providerImage}
                onMark={() => void openMark(place, card)}
                onSend={() => send(card)}
                onTopUp={category === 'game-card' ? undefined : () => topUp(card)}
              />
            ))}
          </ul>
        </Scroller>
      )}
    </BannerPage>
  )
}

/**
 * Tells the buyer the outcome in each case: a warning when there is nothing to copy, the number of
 * cards on success, an error when copyText reports failure.
 */
async function copyAll(cards: readonly Cards[]): Promise<void> {
  if (cards.length === 0) showToast('Không có mã thẻ nào cả!', { status: 'warning' })
  else if (await copyText(codesToCopy(cards))) showToast(`Bạn đã sao chép ${cards.length} mã thẻ`)
  else showToast('Không sao chép được mã thẻ', { status: 'error' })
}

/**
 * Both buttons share one event and are told apart by button_name.
 */
const logButton = (name: 'send' | 'charge') =>
  logEvent('utilities_order_detail_button', { button_name: name })

/** How cards are used, by their kind. */
const helpFor = (category: string | undefined): string =>
  category === 'game-card' || category === 'data-card' ? gameAndDataHelp : scratchCardHelp

const gameAndDataHelp = setting(
  'cardCodes.gameAndDataHelp',
  'https://help.zorvo.example/hc/vi/sections/360005780013-MUA-TH%E1%BA%BA-GAME-DATA-3G-4G',
)
const scratchCardHelp = setting(
  'cardCodes.scratchCardHelp',
  'https://help.zorvo.example/hc/vi/sections/115000114213',
)
