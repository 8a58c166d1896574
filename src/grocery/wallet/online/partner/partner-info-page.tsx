import { useEffect, useEffectEvent, useState } from 'react'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { inResults, topupFailureText } from '../online-api'
import { PartnerInfo } from './partner-info'

/** What is known of a partner who tops up the wallets of others. */
export default function PartnerInfoPage(known: ArgumentsOf<'GrelbyWalletPartnerInfo'>) {
  const [{ userName, phone, companyName, fullAddress }, setInfo] = useState(known)
  const start = useEffectEvent(async () => {
    if (phone) return
    const answer = await withSpinner(getPartnerInfo())
    if (answer.ok) return setInfo(answer.value)
    const description = topupFailureText(answer.failure)
    await showConfirmDialog({ title: 'Thông báo', description, buttonText: 'OK' })
  })
  useEffect(() => void start(), [])

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar title="Thông tin của bạn" showBottomBorder />
      <Scroller className="min-h-0 grow">
        <p className="my-8 flex items-center gap-12 bg-white px-16 py-12">
          <ZVResourceImage
            image="icon24_avatar_profile_default"
            width={32}
            height={32}
            className="rounded-full"
          />
          Ảnh đại diện
        </p>
        <dl className="flex flex-col gap-1">
          <Row icon="icon24_store" title="Tên của bạn" text={userName} />
          <Row icon="icon24_user" title="Số điện thoại" text={phone} />
          {companyName && <Row icon="icon24_box" title="Tên công ty" text={companyName} />}
          <Row icon="icon24_location" title="Địa chỉ" text={fullAddress} />
        </dl>
      </Scroller>
    </main>
  )
}

const getPartnerInfo = () => groceryStatusClient.get('/partner-user/info', { as: inResults(PartnerInfo) })

const Row = ({ icon, title, text }: { icon: NameImage; title: string; text: string | undefined }) => (
  <div className="flex gap-12 bg-white px-16 py-12">
    <ZVResourceImage image={icon} width={24} height={24} className="shrink-0" />
    <div className="min-w-0">
      <dt className="text-muted">{title}</dt>
      <dd className="mt-8 line-clamp-2 min-h-20 leading-20 text-body">{text}</dd>
    </div>
  </div>
)
