/*
 * Shows the referral programme: its pages, the vouchers, the banners, the field for a code, and
 * what redeeming a code brings. Pages are opened through open, which sets the phone and the
 * failing service first. The field and the redeemed result are placed in a bottom sheet by
 * inSheet, with data handed to them directly, so they show a state without a request for it.
 * Vouchers and banners are drawn in place.
 */
import type { ReactNode } from 'react'
import { openPage } from '@/grocery/base/grocery-pages'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { BannerCarousel } from '@/grocery/referral/banners/banner-carousel'
import { InputReferral } from '@/grocery/referral/redeem/input-referral'
import { RedeemVoucher } from '@/grocery/referral/redeem/redeem-voucher'
import { ReferralData } from '@/grocery/referral/redeem/referral-data'
import { ReferralBuyerVoucher } from '@/grocery/referral/vouchers/buyer-voucher'
import { ReferralVoucherItem } from '@/grocery/referral/vouchers/referral-voucher-item'
import type { JsonObject } from '@/platform/json/json-object'
import { rewards, banners as sampleBanners, vouchers } from '../../answers/grocery/referral'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

/**
 * Only the failing service varies. Because failsOnce is false, a failure is not limited to the
 * first request.
 */
const open = (page: 'ogReferralBuyer' | 'ReferralRedeemBottomSheet', failing = '') => {
  connectPhone()
  choose({ network: 'good', failing, failsOnce: false })
  return openPage(page)
}

/**
 * Passes the raw sample banners through ReferralData, since the carousel and the field take them
 * in the form it gives. The raw ones are still needed in result, which does its own reading.
 */
const { banners } = ReferralData.read({ banners: sampleBanners })

const inSheet = (name: string, view: ReactNode) => (
  <SpecimenButton onTap={() => showOGBottomSheet(<div className="flex h-640 flex-col">{view}</div>)}>
    {name}
  </SpecimenButton>
)

/**
 * Both callbacks do nothing, so the field keeps the error and the disabled state given here
 * whatever is typed or submitted.
 */
const field = (name: string, errorMessage = '', isDisabled = false) =>
  inSheet(
    name,
    <InputReferral {...{ errorMessage, isDisabled, banners }} onSubmit={() => {}} onClear={() => {}} />,
  )

/**
 * Builds the answer to a redeemed code and shows it in a sheet. reward is spread last and at the
 * top level: { vouchers } is added beside referral_info, but a reward bringing its own
 * referral_info would replace the whole of it, not merge with it.
 */
const result = (name: string, issue_type: string, reward: JsonObject = {}) => {
  const referral_info = {
    partner_full_name: 'trần thu lan',
    issue_type,
    issue_top_desc: 'Tiền tự trừ vào đơn hàng.',
    issue_bottom_desc: 'Quà dành cho đơn hàng thực phẩm tươi sống.',
  }
  const data = ReferralData.read({ referral_info, banners: sampleBanners, ...reward })
  return inSheet(name, <RedeemVoucher code="LAN2026" data={data} />)
}

/**
 * rewards.VI50?.() gives undefined if there is no such sample, and result then takes its empty
 * default, which is the same as the last button's case of no reward. Of the vouchers at most the
 * first five are drawn.
 */
export default {
  'Pages of the referral programme': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open('ogReferralBuyer')}>Giới thiệu bạn</SpecimenButton>
      <SpecimenButton onTap={() => open('ogReferralBuyer', 'referral/info')}>Không tải được</SpecimenButton>
      <SpecimenButton onTap={() => open('ReferralRedeemBottomSheet')}>Nhập mã giới thiệu</SpecimenButton>
    </div>
  ),
  ReferralVoucherItem: (
    <div className="flex flex-col gap-16 bg-surface p-16">
      {vouchers()
        .slice(0, 5)
        .map((voucher) => (
          <ReferralVoucherItem
            key={String(voucher.voucher_code)}
            voucher={ReferralBuyerVoucher.read(voucher)}
            onUse={() => {}}
          />
        ))}
    </div>
  ),
  'BannerCarousel, several': <BannerCarousel pageId="og_invite_user" banners={banners} />,
  'BannerCarousel, one': <BannerCarousel pageId="og_invite_user" banners={banners.slice(0, 1)} />,
  InputReferral: (
    <div className="flex flex-wrap gap-8">
      {field('Nhập mã')}
      {field('Sai mã', 'Mã giới thiệu không tồn tại.')}
      {field('Không được nhập', 'Mã giới thiệu chỉ dành cho đơn hàng đầu tiên.', true)}
    </div>
  ),
  RedeemVoucher: (
    <div className="flex flex-wrap gap-8">
      {result('Nhiều mã giảm giá', '2', { vouchers: vouchers() })}
      {result('Tiền vào ví', '1', rewards.VI50?.())}
      {result('Quà', '3', rewards.QUA?.())}
      {result('Không có quà', '2')}
    </div>
  ),
}
