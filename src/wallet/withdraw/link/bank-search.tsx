/*
 * Filters two lists of banks by one typed text and shows them as tiles, each list with its own
 * callback. Banks that link directly come in pages to swipe through, those linked by account
 * number in a single grid. A list without matches loses its whole section, and a notice appears
 * when neither has one. Only the text is kept as state; the matches are worked out anew on each
 * render.
 */
import { useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { Icon } from '@/common/ui/media/icon'
import { PageDots, PagedRow } from '@/common/ui/scroll/paged-row'
import { Picture } from '../../base/kit/picture'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import type { BankOffer, BankToAdd } from './linking-api'
import { searchBanks } from './search-banks'

interface BankSearchProps {
  offer: BankOffer
  /**
   * Gets the banks that are linked by account number; the direct ones go to onChooseDirect.
   */
  onChoose: (bank: BankToAdd) => void
  /** Without it, banks that link on their own pages aren't offered. */
  onChooseDirect?: ((bank: BankToAdd) => void) | undefined
  /** The numbers of those that are linked like that already. */
  linked?: readonly number[]
}

/** The banks whose accounts can be added, and a field to look for one. */
export function BankSearch({ offer, onChoose, onChooseDirect, linked = [] }: BankSearchProps) {
  const [text, setText] = useState('')
  const byNumber = searchBanks(offer.byNumber ?? [], text)
  // Stays empty without a handler, so hidden banks don't count as matches: if only direct ones fit
  // the text, the notice that nothing was found still appears.
  const direct = onChooseDirect ? searchBanks(offer.direct ?? [], text) : []
  // The text is the key of PagedRow, so typing mounts a new row instead of keeping a position
  // among pages that may be gone. The dots appear only when there is more than one page.
  return (
    <>
      <div className="px-16 py-8">
        <SearchField value={text} onChange={setText} hint="Nhập tên ngân hàng bạn muốn tìm kiếm" />
      </div>
      <p className="flex items-center gap-8 px-16 pb-8 text-12 text-muted">
        <Picture url="assets/images/shield.png" width={16} height={16} className="shrink-0" />
        Thông tin của bạn được bảo vệ theo tiêu chuẩn bảo mật quốc tế PCI DSS
      </p>
      {onChooseDirect && direct.length > 0 && (
        <section className="py-8">
          <Heading title="Ngân hàng liên kết trực tiếp" text="Hỗ trợ: nạp tiền, rút tiền & thanh toán" />
          <PagedRow key={text}>
            {pagesOf(direct).map((page) => (
              <Tiles key={page[0]?.id} banks={page} onTap={onChooseDirect} disabled={linked} />
            ))}
          </PagedRow>
          {direct.length > pageSize && (
            <PageDots count={pagesOf(direct).length} size={8} width={8} color="var(--color-wallet)" />
          )}
        </section>
      )}
      {byNumber.length > 0 && (
        <section className="py-8">
          <Heading title="Tài khoản các ngân hàng" text="Hỗ trợ: Rút tiền" />
          <Tiles banks={byNumber} onTap={onChoose} />
        </section>
      )}
      {byNumber.length + direct.length === 0 && (
        <div role="status" className="flex flex-col items-center px-24 pt-64 text-center text-14 text-muted">
          <Icon name="search" className="size-64 text-faint" />
          <b className="mt-16">Không tìm thấy ngân hàng phù hợp với từ khóa</b>
          <p className="mt-4">Kiểm tra lại thông tin và thử lại bạn nhé!</p>
        </div>
      )}
    </>
  )
}

/**
 * Fills two rows of the four columns in Tiles; a change to either should keep them in step.
 */
const pageSize = 8

/**
 * Cuts the banks into pages and keeps their order. 17 banks make ceil(17 / 8) = 3 pages of 8, 8
 * and 1, as slice stops at the end of the list; no banks make no pages.
 */
const pagesOf = (banks: readonly BankToAdd[]): readonly (readonly BankToAdd[])[] =>
  Array.from({ length: Math.ceil(banks.length / pageSize) }, (_, page) =>
    banks.slice(page * pageSize, (page + 1) * pageSize),
  )

const Heading = ({ title, text }: { title: string; text: string }) => (
  <header className="px-16 pb-8">
    <h2 className="text-14 font-bold">{title}</h2>
    <p className="mt-2 text-12 text-muted">{text}</p>
  </header>
)

interface TilesProps {
  banks: readonly BankToAdd[]
  onTap: (bank: BankToAdd) => void
  /**
   * The ids of banks that are shown faded and can't be tapped. Left out, it blocks none, as in the
   * section for account numbers.
   */
  disabled?: readonly number[]
}

/**
 * A bank without an id is looked up as 0, so it stays tappable unless the list holds a 0.
 */
const Tiles = ({ banks, onTap, disabled = [] }: TilesProps) => (
  <ul className="grid grid-cols-4 px-8">
    {banks.map((bank) => (
      <li key={bank.id}>
        <button
          type="button"
          disabled={disabled.includes(bank.id ?? 0)}
          onClick={() => onTap(bank)}
          className="flex w-full flex-col items-center gap-6 px-4 py-8 text-center text-10 disabled:opacity-20"
        >
          <BankLogo url={bank.imageUrl} />
          {bank.name}
        </button>
      </li>
    ))}
  </ul>
)
