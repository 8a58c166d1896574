import { type ReactNode, useState } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { getLocalConfig } from '@/common/payment/config-api'
import type { Guideline } from '@/common/payment/payment-config'
import { BaseCard } from '@/common/ui/kit/base-card'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { setting } from '@/platform/settings/setting'
import type { Provider } from '../../base/price-list/price-list'

/** Who pays Vinaphone by the month has to do something before they can have credit. */
export function PostpaidNote({ provider }: { provider: Provider | undefined }) {
  if (!isVinaphone(provider) || vinaphoneGuide()) return null
  return (
    <Note>
      Thuê bao trả sau cần <HelpLink to={postpaidArticle}>liên kết EZPay</HelpLink> trước khi nạp tiền.
    </Note>
  )
}

/** The same with pictures, as the server tells it. */
export function PostpaidGuide({ provider }: { provider: Provider | undefined }) {
  const guide = isVinaphone(provider) ? vinaphoneGuide() : undefined
  const [isOpen, setIsOpen] = useState(false)
  if (!guide) return null
  const { title, subTitle, steps = [], seeMore } = guide
  return (
    <BaseCard className="overflow-clip text-14 text-utility-ink">
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="relative isolate flex w-full items-center justify-between gap-12 p-12 text-left font-bold"
      >
        <ImageEx
          url="assets/telco/bg_ezpay.png"
          packageName="bilvo"
          fit="cover"
          className="absolute inset-0 -z-1 size-full"
        />
        {title}
        <Icon name="chevronDown" className={`size-20 transition-transform ${isOpen ? 'rotate-180' : ''}`} />
      </button>
      {isOpen && (
        <div className="border-line border-t p-12">
          <p className="mb-12 text-warning">{subTitle}</p>
          <ul className="grid grid-cols-2 gap-12">
            {steps.map((picture, place) => (
              <li key={picture}>
                <ImageEx
                  url={picture}
                  alt={`Bước ${place + 1}`}
                  fit="cover"
                  className="aspect-169/140 w-full"
                />
              </li>
            ))}
          </ul>
          {seeMore && (
            <p className="mt-12 text-center">
              <HelpLink to={seeMore.appLink}>{seeMore.txt} ›</HelpLink>
            </p>
          )}
        </div>
      )}
    </BaseCard>
  )
}

/** Mobifone takes no new pack of data beside an old one. */
export function RunningPackNote({ provider }: { provider: Provider | undefined }) {
  if (!provider?.name.toLowerCase().includes('mobifone')) return null
  return (
    <Note>
      Lưu ý: Bạn cần hủy dung lượng đang sử dụng trước khi nạp gói mới.{' '}
      <HelpLink to={runningPackArticle}>Xem hướng dẫn</HelpLink>.
    </Note>
  )
}

const Note = ({ children }: { children: ReactNode }) => (
  <p className="mt-12 rounded-4 bg-info-tint p-12 text-utility-ink">{children}</p>
)

const HelpLink = ({ to, children }: { to: string | undefined; children: ReactNode }) => (
  <button type="button" onClick={() => void showZenDeskScreen(to)} className="text-info">
    {children}
  </button>
)

const isVinaphone = (provider: Provider | undefined) =>
  provider?.name.toLowerCase().includes('vinaphone') === true

const vinaphoneGuide = (): Guideline | undefined =>
  getLocalConfig().telcoGuild?.find(({ name }) => name?.toLowerCase() === 'vinaphone')?.guideline

const postpaidArticle = setting(
  'paymentHelp.postpaid',
  'https://help.zorvo.example/hc/vi/articles/900001865624',
)
const runningPackArticle = setting(
  'paymentHelp.runningPack',
  'https://help.zorvo.example/hc/vi/articles/900001922646',
)
