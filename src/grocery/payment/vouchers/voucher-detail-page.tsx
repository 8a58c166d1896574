import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { SheetPage } from '../parts/sheet-page'
import { VoucherDetail } from './voucher-detail'

/** All about a voucher, to be read only. */
export default function VoucherDetailPage({ voucher }: ArgumentsOf<'VoucherDetailPage'>) {
  return (
    <SheetPage>
      <VoucherDetail voucher={voucher} isDisable />
    </SheetPage>
  )
}
