/*
 * Shows the partner's referral code, link and QR code, with buttons that copy or share them. Both
 * links are derived from `invitation` on each render, and an empty share link hides the whole
 * sharing block. Copying goes through `copy`, which tracks first and then writes to the clipboard.
 * Sharing goes through one throttle to `shareInvitation` and is tracked only once that reports
 * success. The `targets` table drives the share buttons, and `CopyRow` draws the code and link
 * rows.
 */
import { type ReactNode, useState } from 'react'
import { SmallButton } from '@/common/ui/kit/buttons'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Throttling } from '@/platform/time/throttling'
import { copyCode } from '../../invitation/copy-code'
import { getQRShareLink, getShareContent, getShareLink, type Invitation } from '../../invitation/invitation'
import { QRCode } from '../../invitation/qr-code'
import { type ShareTarget, shareInvitation } from '../../invitation/share-invitation'

/** Tells analytics what the partner does with their code. */
export type TrackInvitation = (values: { action: string; code?: string }) => void

interface WaysToInviteProps {
  invitation: Invitation
  track: TrackInvitation
}

/** The partner's code and link, to be copied, shared or scanned. */
export function WaysToInvite({ invitation, track }: WaysToInviteProps) {
  const { referralCode } = invitation
  // Created once per mount and shared by the buttons of every target, so quick taps on two
  // different targets are throttled together. A new instance on each render would forget the
  // previous tap.
  const [sharing] = useState(() => new Throttling(1000))
  const link = getShareLink(invitation)
  const qrLink = getQRShareLink(invitation)
  // `code` is what analytics receives and `text` is what lands on the clipboard; they differ for
  // the link, whose text is the whole share message. With an empty link the caller passes '' as
  // the text, so the tap neither tracks nor copies. The copy isn't awaited, so the event doesn't
  // depend on its outcome.
  const copy = (action: string, code: string, text: string) => {
    if (text === '') return
    track({ action, code })
    void copyCode(text)
  }
  const share = async ({ target, action }: (typeof targets)[number]) => {
    const isShared = await shareInvitation(invitation, target, {
      isPartner: true,
      zaloTitle: 'Đối tác Zorvo',
    })
    // No `code` is sent here, which is why `TrackInvitation` leaves it optional.
    if (isShared) track({ action })
  }
  return (
    <section className="flex flex-col gap-12 bg-white p-16">
      <div>
        <h2 className="font-bold">Mời bạn bè tại đây</h2>
        <p className="mt-4 text-body">Sao chép và gửi Mã/Link giới thiệu cho bạn bè nhé.</p>
      </div>
      {referralCode && (
        <CopyRow
          label="Mã giới thiệu của bạn:"
          value={<b>{referralCode}</b>}
          isWhole
          onCopy={() => copy('copy_code', referralCode, referralCode)}
        />
      )}
      <CopyRow
        label="Link giới thiệu:"
        value={link}
        onCopy={() => copy('copy_link', link, link && getShareContent(invitation, link))}
      />
      {link && (
        <div className="flex items-center justify-between gap-16 pt-8">
          <div>
            <h3>Chia sẻ</h3>
            <div className="mt-4 flex" style={{ marginInline: -6 }}>
              {targets.map((way) => (
                <button
                  key={way.target}
                  type="button"
                  aria-label={way.label}
                  onClick={() => void sharing.throttle(() => share(way))}
                  className="p-6"
                >
                  <ZVResourceImage image={way.icon} width={36} height={36} />
                </button>
              ))}
            </div>
          </div>
          <figure className="flex flex-col items-center gap-8">
            <QRCode text={qrLink} label="Mã QR giới thiệu" size={99} markSize={27} />
            <figcaption className="text-12 text-muted">Quét mã QR Code</figcaption>
          </figure>
        </div>
      )}
    </section>
  )
}

interface CopyRowProps {
  label: string
  value: ReactNode
  /** The value is never cut: where the screen is narrow, its label takes two lines. */
  isWhole?: boolean
  /**
   * Runs from either of the row's two tap areas: the dashed field and the button beside it.
   */
  onCopy: () => void
}

/**
 * One of the two texts has to give way on a narrow screen. By default the label keeps its width
 * and the value is truncated; `isWhole` swaps the shrinking classes, so the value keeps its width
 * and the label wraps.
 */
const CopyRow = ({ label, value, isWhole = false, onCopy }: CopyRowProps) => (
  <div className="flex items-center gap-8">
    <button
      type="button"
      onClick={onCopy}
      className="flex h-32 min-w-0 grow items-center gap-8 border-b border-dashed border-line-strong bg-surface px-8"
    >
      <span className={`text-left text-12 leading-14 font-medium ${isWhole ? '' : 'shrink-0'}`}>{label}</span>
      <span className={`grow truncate text-right ${isWhole ? 'shrink-0' : 'min-w-0'}`}>{value}</span>
    </button>
    <SmallButton label="Sao chép" onTap={onCopy} />
  </div>
)

/**
 * Buttons appear in this order. `target` selects the channel in `shareInvitation` and is also the
 * React key, so it must stay unique; `action` is the name that analytics receives.
 */
const targets: readonly { target: ShareTarget; action: string; label: string; icon: NameImage }[] = [
  { target: 'facebook', action: 'share_facebook', label: 'Facebook', icon: 'icon36_share_facebook' },
  { target: 'zalo', action: 'share_zalo', label: 'Zalo', icon: 'icon36_share_zalo' },
  // So it is spelt in the reports.
  { target: 'messenger', action: 'share_mesenger', label: 'Messenger', icon: 'icon36_share_messenger' },
  { target: 'system', action: 'share_device', label: 'Khác', icon: 'icon36_more' },
]
