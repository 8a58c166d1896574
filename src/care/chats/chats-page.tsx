/*
 * Shows the conversations with the quick questions above them, and hands taps on to the app. A
 * `Chats` made here holds the list, the questions, the hidden ids and whether the list is old; the
 * page draws from these and calls it to load, refresh or delete. A signal from the app and a
 * change of buyer both fetch the list anew. Opening a conversation or asking a question goes
 * through `show`, which drops taps that follow too quickly.
 */
import { useEffect } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { showCard } from '@/common/ui/dialog/show-card'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { WideButton } from '@/common/ui/kit/buttons'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { MessageBox } from '@/common/ui/kit/message-box'
import { EmptyContent, EmptyState, EmptyTitle } from '@/common/ui/state/empty-state'
import { showToast } from '@/common/ui/toast/show-toast'
import type { HostAnswer } from '@/platform/host/host'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { Throttling } from '@/platform/time/throttling'
import { unknownFailure } from '../base/services/care-failure'
import { CarePage } from '../base/ui/care-page'
import { askQuickly, chatChannel, openChat } from './chat-channel'
import type { Conversation } from './chat-records'
import { ChatRow } from './chat-row'
import { Chats } from './chats'
import { QuickQuestions } from './quick-questions'

/** The buyer's conversations with the support. The app shows each of them. */
export default function ChatsPage() {
  const chats = useOwnBloc(() => new Chats())
  const questions = useBloc(chats.questions)
  const hidden = useBloc(chats.hidden)
  const { status } = useBloc(chats)
  const isOld = useBloc(chats.isOld)
  useEffect(
    () =>
      chatChannel.listen('onRefreshPortals', () => {
        // Not awaited, so the app gets its null at once. A failed refresh shows up through `isOld`
        // instead.
        void chats.refresh()
        return null
      }),
    [chats],
  )

  useSignal(buyerChanged, () => void chats.load())

  const remove = async (chat: Conversation) => {
    // Only "Xóa" closes the card with true. "Hủy" closes it without a value, which ends here with
    // nothing deleted.
    if (!(await showCard<boolean>(<DeletionQuestion />, { barrierDismissible: true, label: question })))
      return
    // `delete` hides the row by its id before it asks the app, so the row is gone while the call
    // runs. On failure the id leaves `hidden` and the row returns, which the toast explains.
    if (!(await chats.delete(chat)))
      showToast('Chưa xoá được tin nhắn. Xin thử lại sau!', { status: 'error' })
  }

  // While loading, the questions section stands even without questions, to show its placeholders;
  // once loaded with none, it goes away. The warning needs `isOld` together with 'loaded', because
  // it speaks about rows that are kept from before. `only` filters hidden conversations at display
  // time and leaves the list's items untouched, so a failed deletion has nothing to put back.
  return (
    <CarePage title="Hỗ trợ" look="white">
      <div className="flex min-h-full flex-col">
        {(status === 'loading' || questions.length > 0) && (
          <QuickQuestions
            questions={questions}
            onTap={(question) => void show(() => askQuickly(question, questions))}
          />
        )}
        {isOld && status === 'loaded' && (
          <div className="shrink-0 p-16">
            <MessageBox
              style="sectionWarning"
              isFlat
              description="Không tải được tin nhắn mới."
              buttonLabel="Thử lại"
              onTapButton={() => void chats.refresh()}
            />
          </div>
        )}
        <div className="flex grow flex-col">
          <PagedListView
            list={chats}
            only={({ chatId }) => !hidden.includes(chatId)}
            label="Tin nhắn"
            loading={<Placeholders />}
            empty={
              <EmptyState
                title={<EmptyTitle>Bạn chưa có tin nhắn nào</EmptyTitle>}
                content={<EmptyContent>Tin nhắn với Zorvo và các cửa hàng sẽ hiện ở đây.</EmptyContent>}
              />
            }
            onRefresh={() => chats.refresh()}
          >
            {(chat) => (
              <ChatRow
                chat={chat}
                onTap={() => void show(() => openChat(chat, questions))}
                onDelete={() => void remove(chat)}
              />
            )}
          </PagedListView>
        </div>
      </div>
    </CarePage>
  )
}

/** Has the app show a conversation. It takes a moment, in which another tap does nothing. */
async function show(open: () => Promise<HostAnswer>): Promise<void> {
  // The answer can be absent, as for a tap that the throttle dropped; that is no failure and shows
  // no toast.
  const answer = await showing.throttle(open)
  if (answer && !answer.ok) showToast(unknownFailure, { status: 'error' })
}

/**
 * Stands outside the component so that conversations and quick questions share it: a tap on a
 * question right after one on a conversation is dropped too.
 */
const showing = new Throttling(1000)

/**
 * Serves as both the card's label and its visible heading.
 */
const question = 'Xác nhận xóa tin nhắn'

function DeletionQuestion() {
  const close = useClose<boolean>()
  return (
    <div className="p-16 text-14 text-body">
      <h2 className="text-16 font-medium text-ink">{question}</h2>
      <p className="mt-8 mb-24">Tin nhắn đã xóa sẽ không khôi phục lại được.</p>
      <div className="flex gap-12">
        <WideButton style="Ghost" label="Hủy" onTap={() => close()} />
        <WideButton label="Xóa" onTap={() => close(true)} />
      </div>
    </div>
  )
}

/**
 * Matches the height, padding and picture size of `ChatRow`, so the list doesn't jump when the
 * conversations replace it. A change to the row's measures belongs here too.
 */
const Placeholders = () => (
  <div role="status" aria-label="Đang tải">
    {[1, 2, 3, 4, 5, 6].map((row) => (
      <div key={row} className="flex h-76 items-center gap-12 border-b border-line px-16">
        <ShimmerContainer className="size-52 shrink-0 rounded-full" />
        <div className="grow">
          <ShimmerContainer className="mb-10 h-15 w-1/2 rounded-4" />
          <ShimmerContainer className="h-15 w-full rounded-4" />
        </div>
      </div>
    ))}
  </div>
)
