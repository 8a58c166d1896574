/*
 * Sets up one shared product, a mission and its link, and shows the share sheets, buttons and
 * icons that use them. The records are built once when the module loads, then reused by the
 * specimens, while the sheets open only on a tap. Signing in comes first and connects the host
 * whose log is shown beside the buttons.
 */
import type { ReactNode } from 'react'
import { MetaData } from '@/grocery/base/goods/meta-data'
import { MissionContent } from '@/grocery/base/goods/offer-records'
import { BottomSharedLink, SharedLinkButton } from '@/grocery/base/share/shared-link-button'
import { SharedLinkIcon } from '@/grocery/base/share/shared-link-icon'
import { showProductQRCode } from '@/grocery/base/share/show-product-qr-code'
import { showShareBottomSheet } from '@/grocery/base/share/show-share-bottom-sheet'
import { showShareProduct } from '@/grocery/base/share/show-share-product'
import { findGoods } from '../../answers/grocery/goods'
import { LogView } from '../../log-view'
import { emoji, icon } from '../../pictures'
import { signIn } from './shared-payment-bar'

// Runs once on import, not on each tap, so the specimens here share one connection and one buyer.
signIn()

/**
 * The search may find nothing, which is why image and title are read with ?. below: the mission
 * then has no product picture or title, but the module still loads.
 */
const [eggs] = findGoods('Trứng gà')

const content = MissionContent.read({
  title: 'Chia sẻ nhận thưởng',
  sharing_message: 'Nhận <b>5.000đ</b> khi bạn bè mua qua liên kết của chị',
  icon: emoji('coin', { width: 32 }),
  product: { image: eggs?.image, title: eggs?.product_name },
})
const metaData = MetaData.read({ share_link: 'https://zorvo.example/grelby/trung-ga', type: 'product' })
const rawData = metaData.rawData
/**
 * The parameter icon is a picture name and hides the imported icon function inside this helper.
 * label('…', 'coin') gives that message, a coin of width 32 and the fixed value '+5.000đ'.
 */
const label = (message: string, icon: string) => ({
  icon: emoji(icon, { width: 32 }),
  message,
  value: '+5.000đ',
})
const mission = {
  labels: [label('Chia sẻ nhận <b>5.000đ</b>', 'coin'), label('Thưởng thêm <b>2 Glimro</b>', 'wrapped-gift')],
  label: label('Chia sẻ nhận thưởng', 'coin'),
  content,
  missionRule: { title: 'Thể lệ', content: '<p>Mỗi người bạn mua hàng giúp chị nhận thưởng vào ví.</p>' },
}
/**
 * Only the list of labels is emptied. The single label, the content and the rule stay, so the
 * button beside it differs by the list alone.
 */
const none = { ...mission, labels: [] }
/**
 * Spread into both SharedLinkButton specimens and BottomSharedLink, so they stand for the same
 * product and link.
 */
const shared = { productId: '1', metaData }

export default {
  'Share sheet: tap a way twice': (
    <div className="flex flex-wrap gap-8">
      <Button
        onClick={() => showShareProduct({ content, productId: '1', deeplink: metaData.shareLink, rawData })}
      >
        Chia sẻ sản phẩm
      </Button>
      <Button onClick={() => showProductQRCode(icon('qr-code', { width: 370 }), content)}>Mã QR</Button>
      <Button onClick={() => showShareBottomSheet({ title: 'Mời bạn bè', methods, image })}>
        Từ trang web
      </Button>
    </div>
  ),
  'What was asked and shared': (
    <div className="-m-16 flex h-360 overflow-hidden *:w-full!">
      <LogView />
    </div>
  ),
  'SharedLinkButton: with a mission, without': (
    <div className="flex gap-16">
      <SharedLinkButton {...shared} mission={mission} />
      <SharedLinkButton {...shared} mission={none} />
    </div>
  ),
  BottomSharedLink: <BottomSharedLink {...shared} mission={mission} />,
  'SharedLinkIcon: with a link, without': (
    <div className="flex gap-16">
      <SharedLinkIcon getMetaData={() => metaData} color="var(--color-muted)" />
      <SharedLinkIcon getMetaData={() => undefined} color="var(--color-muted)" />
    </div>
  ),
}

/**
 * This and methods are declared after the export that mentions them. That works because they are
 * read inside a click handler, which runs once the module has finished loading; used directly in
 * the export they would throw.
 */
const image = emoji('party-popper', { width: 240 })
const methods = [
  { name: 'Zalo', type: 1, iconUrl: emoji('speech-balloon', { width: 60 }), progressType: 'share_zalo' },
  { name: 'Sao chép Link', type: 3, iconUrl: emoji('link', { width: 60 }), progressType: 'copy_referral' },
]

/**
 * onClick may return anything, such as the promise of a sheet. The result is dropped, so nothing
 * here waits for the sheet to close.
 */
function Button({ onClick, children }: { onClick: () => unknown; children: ReactNode }) {
  return (
    <button
      type="button"
      className="h-36 rounded-4 border border-line-strong px-12 text-14"
      onClick={() => void onClick()}
    >
      {children}
    </button>
  )
}
