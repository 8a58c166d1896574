/*
 * Draws the home's frame and the small parts around its blocks: headings, countdowns,
 * introductions, vouchers and the end of the list. The parts are fed from a few shared samples,
 * such as title and voucher, that are varied where a case needs it. Home instead builds a
 * HomeBloc, writes a theme and a content into its state and lets HomeStructure draw from that, so
 * loading and failure can be shown without a request.
 */
import { BlockHeading } from '@/grocery/base/blocks/block-heading'
import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import { CardHeading } from '@/grocery/base/blocks/card-heading'
import { HeaderCountDown } from '@/grocery/base/blocks/header-count-down'
import { HomeItemTitle } from '@/grocery/base/goods/home-item-title'
import { HeaderItemWidthRightButton } from '@/grocery/base/ui/header-item-width-right-button'
import { VoucherCampaignItem } from '@/grocery/base/vouchers/voucher-campaign-item'
import { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import { Config } from '@/grocery/home/config'
import { HomeBloc } from '@/grocery/home/home-bloc'
import type { HomeContent } from '@/grocery/home/home-state'
import { EndOfList } from '@/grocery/home/structure/end-of-list'
import { HomeStructure } from '@/grocery/home/structure/home-structure'
import { Introductions } from '@/grocery/home/structure/introductions'
import { PlainBlockHeading } from '@/grocery/home/structure/plain-block-heading'
import type { JsonObject } from '@/platform/json/json-object'
import { Provide } from '@/platform/state/provide'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { emoji, icon } from '../../pictures'

/**
 * Given wherever a part wants a handler; pressing has no effect here.
 */
const act = () => {}

const title = HomeItemTitle.make({
  iconImage: emoji('high-voltage', { width: 48 }),
  titleText: 'Giờ vàng giá sốc',
  moreLabel: 'Xem thêm',
})
/**
 * A copy with only the text replaced, so title itself keeps its short text for the other headings.
 */
const long = { ...title, titleText: 'Giờ vàng giá sốc cho mọi món tươi ngon hôm nay' }

/**
 * The samples differ on purpose in form: the first text comes wrapped in a tag with spaces around
 * it, and only the last has an inline icon.
 */
const introductions = [
  { iconUrl: icon('lightning'), text: '<p> Giao nhanh 2 giờ </p>', iconInline: '' },
  { iconUrl: icon('leaf'), text: 'Tươi mới mỗi ngày', iconInline: '' },
  { iconUrl: icon('truck'), text: 'Freeship', iconInline: icon('seal-check') },
]

/**
 * Later spreads win: the defaults, then the button with its label, then more. voucher('Hết', {
 * remainingQuantity: 0 }) thus keeps the title and takes the quantity from 9 to 0, while isSaved
 * is changed only by the voucher that passes it.
 */
const voucher = (label: string, more: Partial<VoucherCampaignEntity> = {}) => ({
  ...VoucherCampaignEntity.make({
    title: 'Giảm 30K',
    caption: ' tối đa',
    subTitle: 'Đơn từ 99K',
    remainingQuantity: 9,
  }),
  ...{ button: { label, value: '' } },
  ...more,
})

/** The home's frame in one of its states, without blocks. */
function Home({ config = {}, content }: { config?: JsonObject; content?: HomeContent }) {
  // The state is written before the bloc is handed out, so the frame's first render already has
  // the wanted content.
  const home = useOwnBloc(() => {
    const bloc = new HomeBloc()
    // The spread is shallow: a config with a header of its own replaces the default introductions
    // entirely, while one with only a theme keeps them.
    const read = Config.read({ header: { introductions: [{ text: 'Giao nhanh 2 giờ' }] }, ...config })
    // The fields a successful load carries, all but the configuration. as const keeps kind a
    // literal type, which the union of contents needs to tell its members apart.
    const shown = {
      kind: 'HomeV2GetConfigsSuccessState',
      load: 1,
      isReload: false,
      isFromCache: false,
    } as const
    // A given content takes the place of the successful one, but the theme comes from the
    // configuration in either case. So the loading and failed homes still have the default theme,
    // and their config is used for nothing else.
    bloc.update((state) => ({ ...state, theme: read.theme, content: content ?? { ...shown, config: read } }))
    return bloc
  })
  return (
    <div className="h-400 w-343 overflow-hidden">
      <Provide blocs={[home]}>
        <HomeStructure />
      </Provide>
    </div>
  )
}

/**
 * The third BlockHeading has an empty moreLabel and no time or handler, which makes it the bare
 * case. The low season's picture passes only a theme, so Home fills in the introductions; the last
 * two pass only a content.
 */
export default {
  'BlockHeading: with the time left, too long, alone': (
    <div className="w-343 rounded-8 bg-[#fff1e6]">
      <BlockHeading title={title} remainingTime={5400} onTap={act} />
      <BlockHeading title={long} remainingTime={90061} separatorColor="#0b8a66" onTap={act} />
      <BlockHeading title={{ ...title, moreLabel: '' }} iconClassName="mr-4 size-16" />
    </div>
  ),
  PlainBlockHeading: <PlainBlockHeading title={title} onTap={act} />,
  CardHeading: <CardHeading title={title} remainingTime={59} onTap={act} />,
  HeaderItemWidthRightButton: (
    <HeaderItemWidthRightButton iconImage={title.iconImage} title={long.titleText} />
  ),
  'HeaderCountDown, in a season’s colours': (
    <HeaderCountDown
      remainingTime={3723}
      separatorColor="#0b8a66"
      boxColors={['#0b8a66', '#1db584']}
      className=""
    />
  ),
  Introductions: (
    <div className="w-343 bg-[#147309]">
      <Introductions introductions={introductions} color={undefined} />
    </div>
  ),
  'VoucherCampaignItem: to be saved, to be used, used up': (
    <div className="flex flex-wrap gap-8 bg-surface p-12">
      <VoucherCampaignItem voucher={voucher('Lưu')} onSave={act} onUse={act} />
      <VoucherCampaignItem voucher={voucher('Dùng ngay', { isSaved: true })} onSave={act} onUse={act} />
      <VoucherCampaignItem voucher={voucher('Hết', { remainingQuantity: 0 })} onSave={act} onUse={act} />
    </div>
  ),
  EndOfList: (
    <div className="flex bg-surface p-12">
      <EndOfList onTap={act} />
    </div>
  ),
  BlockLoading: <BlockLoading height={112} hasHeader />,
  'The home without a season': <Home />,
  'The home with a low season’s picture': (
    <Home
      config={{ theme: { theme_color: '#FFFFFF', background_colors: ['#B45309', '#FDE68A', '#FFFFFF'] } }}
    />
  ),
  'The home while it loads': <Home content={{ kind: 'HomeV2InitialLoading' }} />,
  'The home that couldn’t be loaded': <Home content={{ kind: 'HomeV2GetConfigsErrorState' }} />,
}
