import { useEffect, useState } from 'react'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { EventBanners } from '@/utilities/base/banners/event-banners'
import { FlashSaleBloc } from '@/utilities/top-up/flash-sale-bloc'
import { FlashSaleBlock } from '@/utilities/top-up/flash-sale-block'
import { connectPhone } from '../../connect-phone'

connectPhone()

function TopUp({ provider }: { provider: string }) {
  const bloc = useOwnBloc(() => new FlashSaleBloc('topup'))
  const [selected, setSelected] = useState<string>()
  useEffect(() => void bloc.load(), [bloc])
  return (
    <div className="-m-16 bg-surface pb-16">
      <FlashSaleBlock
        bloc={bloc}
        provider={provider}
        isDimmed
        selected={selected}
        onTap={({ productCode }) => setSelected(productCode)}
      />
    </div>
  )
}

export default {
  'FlashSaleBlock, no operator chosen': <TopUp provider="" />,
  'FlashSaleBlock, Mobifone chosen': <TopUp provider="mobifone" />,
  EventBanners: <EventBanners category="1k" />,
}
