/*
 * Tells the buyer that the search for the phone failed and offers two ways, the field and the
 * button, to the same address page.
 */
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useRoute } from '@/platform/navigation/use-route'
import { replacePage } from '../../base/storefront-pages'
import { Notice } from '../../base/ui/notice'
import { AddressBar } from './address-bar'

/** The phone couldn't be found: the buyer gives an address instead. */
export default function LocationFailedPage({ category }: { category: string }) {
  const old = useRoute()
  // Passes no `isHomeWaiting`, so the address page opens the home itself, at this category. It
  // replaces this page, so going back doesn't return to the failure notice.
  const giveAddress = () => void replacePage('chooseAddress', { category }, { old })
  return (
    <main className="flex size-full flex-col bg-surface">
      <AddressBar>
        <SearchFieldButton text="" hint="Nhập địa chỉ muốn nhận hàng" onTap={giveAddress} />
      </AddressBar>
      <Scroller className="min-h-0 grow">
        <Notice
          title="Không tìm được vị trí của bạn"
          text="Thua keo này ta bày keo khác. Nhập địa chỉ khác để tiếp tục mua hàng nhé."
          buttonLabel="Nhập địa chỉ"
          onTap={giveAddress}
        />
      </Scroller>
    </main>
  )
}
