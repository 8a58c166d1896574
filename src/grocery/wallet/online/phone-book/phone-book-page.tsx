import { useEffect, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { normalizeString } from '@/platform/format/search-text'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { AccountInfo } from '../online-api'
import { ContactList } from './contact-list'
import { PhoneBookCubit } from './phone-book-cubit'

/** The people whose wallets were topped up before. Closes with the chosen one. */
export default function PhoneBookPage({ onRemoved }: ArgumentsOf<'GrelbyWalletRecentContactList'>) {
  const close = useClose<AccountInfo>()
  const phoneBook = useOwnBloc(() => new PhoneBookCubit())
  const { status, contacts } = useBloc(phoneBook)
  const [query, setQuery] = useState('')
  useEffect(() => void phoneBook.load(), [phoneBook])

  const found = contacts.filter(({ name, phone }) =>
    [name, phone].some((text) => normalizeString(text).includes(normalizeString(query))),
  )
  const remove = async (contact: AccountInfo) => {
    if (await withSpinner(phoneBook.remove(contact))) onRemoved?.(contact)
    else showSnackBar({ type: 'error', message: 'Đã có lỗi xảy ra. Xin thử lại sau!' })
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Danh bạ nạp tiền" showBottomBorder />
      {status === 'loading' && <CentredSpinner />}
      {status === 'failed' && <LoadingFailed onRetry={() => void phoneBook.load()} />}
      {status === 'loaded' && contacts.length === 0 && (
        <NothingFound
          image="img_empty"
          title="Bạn chưa lưu người nhận nào"
          message="Lưu người nhận để nạp tiền dễ dàng hơn bạn nhé."
        />
      )}
      {contacts.length > 0 && (
        <>
          <div className="border-b border-line p-16">
            <SearchField value={query} onChange={setQuery} hint="Tìm kiếm theo tên, sđt" />
          </div>
          <Scroller className="min-h-0 grow">
            {found.length > 0 ? (
              <ContactList contacts={found} onTap={close} onRemove={(contact) => void remove(contact)} />
            ) : (
              <NothingFound
                image="img_chi_dai_not_found"
                message="Zorvo rất tiếc không tìm thấy kết quả nào"
              />
            )}
          </Scroller>
        </>
      )}
    </main>
  )
}
