import { buyerPreferences } from '@/common/session/buyer'
import { fail, ok } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { PagedList } from '@/platform/state/paged-list'
import { deleteChat, fetchChats, pageSize } from './chat-channel'
import { ChatList, type Conversation, type QuickQuestion } from './chat-records'

/** The buyer's conversations: at first those that were there last time, then the app's. */
export class Chats extends PagedList<Conversation, ChatList> {
  readonly questions = new Cubit<readonly QuickQuestion[]>([])
  /** What is shown may be older than what the app has. */
  readonly isOld = new Cubit(false)
  /** Deleted before the buyer's eyes while the app still has to do it, by their ids. */
  readonly hidden = new Cubit<readonly string[]>([])

  constructor() {
    super({
      fetch: async (page, _, before?: ChatList) => {
        const answer = await fetchChats(before?.paging.after)
        if (!answer.ok) return fail({ kind: 'unreachable' })
        const chats = ChatList.read(answer.value)
        if (page === 1) this.questions.update(chats.shortcuts)
        return ok(chats)
      },
      itemsOf: ({ history }) => history,
      hasMore: ({ history, paging }) => history.length >= pageSize && paging.after !== '',
      idOf: ({ chatId }) => chatId,
    })
    const { history, shortcuts } = ChatList.read(buyerPreferences.json(key))
    this.questions.update(shortcuts)
    if (history.length > 0) this.update((state) => ({ ...state, status: 'loaded', items: history, pages: 1 }))
    this.subscribe(({ status }) => status === 'loaded' && this.#keep())
  }

  /** What was there last time stays to be seen until the app has answered. */
  override async open(): Promise<void> {
    if (this.state.status === 'loaded') await this.refresh()
    else await super.open()
  }

  override async refresh(): ReturnType<PagedList<Conversation>['refresh']> {
    const answer = await super.refresh()
    this.isOld.update(!answer.ok)
    return answer
  }

  /** Takes a conversation off the list. False when the app couldn't: then it is back in its place. */
  async delete(chat: Conversation): Promise<boolean> {
    const { chatId } = chat
    this.hidden.update((hidden) => [...hidden, chatId])
    const { ok: isDeleted } = await deleteChat(chat)
    if (isDeleted) {
      this.update((state) => ({ ...state, items: state.items.filter((other) => other.chatId !== chatId) }))
    }
    this.hidden.update((hidden) => hidden.filter((id) => id !== chatId))
    return isDeleted
  }

  #keep(): void {
    const kept = ChatList.make({ history: this.state.items, shortcuts: this.questions.state })
    buyerPreferences.set(key, ChatList.write(kept))
  }
}

const key = 'ChatPortalCacheKey'
