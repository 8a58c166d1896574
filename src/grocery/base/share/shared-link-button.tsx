import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { shareToSystem } from '@/platform/device/social-share'
import { VerticalCarousel } from '../effects/vertical-carousel'
import type { MetaData } from '../goods/meta-data'
import type { MissionContent, MissionLabelEntity } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'
import { showHtmlContentBottomSheet } from '../ui/html-content-bottom-sheet'
import { LiteHtml } from '../ui/lite-html'
import { ShareLoading } from './shared-link-icon'
import { showShareProduct } from './show-share-product'
import { useShortLink } from './use-short-link'

/** What sharing a product brings, as the product's own page knows it. */
interface SharedMission {
  readonly labels: readonly MissionLabelEntity[]
  readonly label: MissionLabelEntity
  readonly content: MissionContent
  readonly missionRule: { readonly title: string; readonly content: string }
}

interface ShareButtonProps {
  productId: string
  metaData: MetaData | undefined
  mission: SharedMission
  /** A sheet for sharing has opened. */
  onShared?: () => void
  onTap?: () => void
}

/** Shares a product from its pictures. One that brings a reward says so beside the button. */
export function SharedLinkButton(props: ShareButtonProps) {
  const { labels, missionRule } = props.mission
  const hasReward = labels.length > 0
  const { isLoading, tap } = useShareProduct(props, { hasReward })
  const hasRule = missionRule.title !== '' || missionRule.content !== ''
  return (
    <div
      data-testid="share_product_label"
      className={`relative flex h-40 overflow-hidden rounded-4 ${hasReward ? 'w-214 bg-[#eaffe9]' : 'w-40'}`}
    >
      {hasReward && (
        <VerticalCarousel items={labels} interval={2000} className="min-w-0 grow pl-8">
          {({ icon, message }) => (
            <div className="flex h-full items-center gap-4">
              <GroceryPicture url={icon} placeholder={null} width={16} height={16} className="shrink-0" />
              <LiteHtml html={message} className="line-clamp-1 min-w-0" />
            </div>
          )}
        </VerticalCarousel>
      )}
      {hasReward && hasRule && (
        <button
          type="button"
          aria-label="Thể lệ"
          onClick={() => void showHtmlContentBottomSheet({ ...missionRule, buttonText: 'Đã hiểu' })}
          className="relative z-1 shrink-0 px-8"
        >
          <ZVResourceImage
            image="icon24_question_circle"
            width={16}
            height={16}
            iconColor="var(--color-muted)"
          />
        </button>
      )}
      {/* The whole strip shares. */}
      <button
        type="button"
        aria-label="Chia sẻ"
        onClick={() => void tap()}
        className="shrink-0 after:absolute after:inset-0"
      >
        <IconButtonShare isLoading={isLoading} className="size-40" />
      </button>
    </div>
  )
}

/** Shares a product from the text about it, for a reward. */
export function BottomSharedLink(props: ShareButtonProps) {
  const { icon, message, value } = props.mission.label
  const { isLoading, tap } = useShareProduct(props, { hasReward: true })
  return (
    <button
      type="button"
      data-testid="share_product_label"
      onClick={() => void tap()}
      className="flex w-full items-center gap-4 text-left"
    >
      <GroceryPicture url={icon} placeholder={null} width={16} height={16} className="shrink-0" />
      <span className="truncate">{message}</span>
      <span className="shrink-0 grow font-bold">{value}</span>
      <IconButtonShare isLoading={isLoading} className="size-32 rounded-4" />
    </button>
  )
}

/** What a tap does: a reward is explained in a sheet of its own, everything else goes to the phone's. */
function useShareProduct(
  { productId, metaData, mission: { content }, onShared, onTap }: ShareButtonProps,
  { hasReward }: { hasReward: boolean },
) {
  const { isLoading, getShortLink } = useShortLink({ needsLogin: true })
  const tap = async () => {
    onTap?.()
    const shortLink = await getShortLink(metaData)
    if (!shortLink) return
    if (hasReward) void showShareProduct({ content, productId, shortLink })
    else void shareToSystem(shortLink)
    onShared?.()
  }
  return { isLoading, tap }
}

const IconButtonShare = ({ isLoading, className }: { isLoading: boolean; className: string }) => (
  <span className={`flex shrink-0 items-center justify-center bg-line ${className}`}>
    {isLoading ? <ShareLoading /> : <ZVResourceImage image="icon16_share" width={16} height={16} />}
  </span>
)
