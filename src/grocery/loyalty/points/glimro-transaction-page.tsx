import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { LoyaltyErrorPage } from '../loyalty-error-page'
import { ListTransactionBloc } from './list-transaction-bloc'
import { TransactionList } from './transaction-list'

/** What the buyer's points came from, and what they were spent on. */
export default function GlimroTransactionPage() {
  const bloc = useOwnBloc(() => new ListTransactionBloc())
  const isFailed = useBloc(bloc, { select: ({ status }) => status === 'failed' })
  const controller = useTabs(tabs.length)
  const { index } = useBloc(controller)
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Lịch sử giao dịch" />
      {isFailed ? (
        <LoyaltyErrorPage
          image="img_payment_failed"
          title="Chưa lấy được thông tin lịch sử giao dịch của bạn"
          subtitle="Có chút lỗi nhỏ. Thử lại bạn nhé."
          buttonText="Thử lại"
          onTap={() => void bloc.loadMore()}
        />
      ) : (
        <>
          <BaseTabBar
            titles={tabs.map(({ title }) => title)}
            selectedIndex={index}
            onTabChanged={(tab) => controller.animateTo(tab)}
          />
          <div className="min-h-0 grow">
            <TabBarViewClone controller={controller} isSwipeable={false}>
              {tabs.map(({ title, type }, at) => (
                <TransactionList key={title} bloc={bloc} type={type} isShown={at === index} />
              ))}
            </TabBarViewClone>
          </div>
        </>
      )}
    </main>
  )
}

const tabs = [
  { title: 'Tất cả', type: undefined },
  { title: 'Đã dùng', type: 'used' },
  { title: 'Đã nhận', type: 'received' },
] as const
