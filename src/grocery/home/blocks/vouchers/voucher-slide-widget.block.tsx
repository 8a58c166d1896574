/*
 * Shows a campaign's vouchers in a sideways list, where each can be saved or used. The outer
 * component holds nothing but a counter, and the inner one loads and draws. A saved voucher, a
 * signal to sync the campaign and a login all raise the counter, which mounts the inner component
 * anew and so fetches the vouchers again.
 */
import { useState } from 'react'
import { BlockHeading } from '@/grocery/base/blocks/block-heading'
import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { Impression } from '@/grocery/base/blocks/impression'
import { trackBlockSeen } from '@/grocery/base/blocks/open-from-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { VoucherCampaignItem } from '@/grocery/base/vouchers/voucher-campaign-item'
import { useSignal } from '@/platform/state/use-bloc'
import { getVoucherCampaign } from './get-voucher-campaign'

/** Vouchers for new buyers, to be saved and used. */
export default function VoucherSlide(props: BlockProps) {
  const [start, setStart] = useState(0)
  // Counts from the last value, not from the rendered one, so two signals before the next render
  // still add up.
  const loadAnew = () => setStart((last) => last + 1)
  useSignal(pubSub.syncVoucherCampaign, loadAnew)
  useSignal(pubSub.syncDataAfterLoggedIn, loadAnew)
  // The counter is the key: going from 0 to 1 drops the slider with its loaded content and starts
  // another.
  return <VoucherSlider key={start} {...props} onSaved={loadAnew} />
}

interface VoucherSliderProps extends BlockProps {
  onSaved: () => void
}

/**
 * Takes onSaved out of the props, so that the rest is what useBlockContent expects of a block.
 */
function VoucherSlider({ onSaved, ...props }: VoucherSliderProps) {
  const { block } = props
  const { title, backgroundColor, backgroundImage } = block
  const content = useBlockContent(
    props,
    async () => {
      // The moment of loading is kept together with the section, since a later tap needs to know
      // the section's age. Failures pass unchanged.
      const answer = await getVoucherCampaign(block)
      return answer.ok ? { ...answer, value: { section: answer.value, loadedAt: Date.now() } } : answer
    },
    ({ section }) => section.vouchers.length > 0,
  )
  if (content.kind === 'loading') return <BlockLoading height={134} className="px-12 pb-8" />
  if (content.kind === 'hidden') return null

  const { section, loadedAt } = content.value
  return (
    <Impression {...content} onSeen={() => trackBlockSeen(block)}>
      <BlockSurface
        colors={backgroundImage ? [] : backgroundColor}
        image={backgroundImage}
        testId="voucher_slider_widget_label"
        className="mx-12 mb-8 rounded-8 bg-white"
      >
        <BlockHeading
          title={{ ...title, textColor: '' }}
          onTap={() => void goToUrl(title.moreLabelLink)}
          iconClassName="mr-4 size-16"
        />
        <SidewaysList className="gap-8 px-8 py-4">
          {section.vouchers.map((voucher, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: several vouchers may belong to one scheme
            <li key={position} className="shrink-0">
              <VoucherCampaignItem
                voucher={voucher}
                onSave={async () => {
                  // Seconds since the section arrived: loaded at 10000 and tapped at 14500 gives
                  // 4.5. Taken before the import below, so the time for fetching that module isn't
                  // counted.
                  const elapsed = (Date.now() - loadedAt) / 1000
                  // Loaded with the first tap, as most of the block works without it.
                  const { saveVoucher } = await import('@/grocery/base/vouchers/save-voucher')
                  await saveVoucher(section, voucher, { elapsed, onSaved })
                }}
                onUse={() => void goToUrl(voucher.button.value)}
              />
            </li>
          ))}
        </SidewaysList>
        <p className="px-8 pt-4 pb-8 text-12 text-body">{section.description}</p>
      </BlockSurface>
    </Impression>
  )
}
