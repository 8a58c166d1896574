import { underWay } from '@/common/payment/under-way'
import { bool, raw, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { showDecision } from '../kit/show-decision'
import { thisLaunch } from '../session/of-launch'
import { type PageCall, type PageType, push } from '../wallet-pages'
import type { MoneyEnd, MoneyStatus } from './money-end'
import { endOfFlow } from './show-end'

/** Money that may have moved, and whose end the buyer hasn't seen. */
const sentMoney = underWay(
  'wallet/sent_money',
  record({
    purpose: text(),
    /** The page that tells how it stands. */
    result: raw(),
    /** The buyer knows that nobody knows more yet. */
    isTold: bool(),
  }),
)

/** Whose answer this very module still awaits. */
const awaited = new Set<string>()
export const isAwaited = (sent: string): boolean => awaited.has(sent)

interface MoneyToMove<E extends MoneyEnd> {
  /** The same for what the buyer wouldn't want twice: "transfer 654321 150000". */
  purpose: string
  /** "Chuyển tiền" */
  action: string
  move: (flow: MoneyFlow<E>) => Promise<E | undefined>
  resultOf: (end: E) => PageCall
  /** Stays below the result, in place of the wallet's home. */
  start?: PageType | undefined
  isLeft: () => boolean
}

export interface MoneyFlow<E extends MoneyEnd> {
  /** The buyer has gone back meanwhile: then nothing more may be begun, as a code from an SMS confirms by itself. */
  isLeft: () => boolean
  /**
   * Takes a step that may move money: it is noted before, and kept in mind until the buyer has seen its end. `unheard` is
   * how it stands as long as nobody answers. What comes without an `end` has moved nothing; one that is undefined is for
   * the buyer who has turned away, when nobody knows what they did before.
   */
  sending: <A extends object>(unheard: E, step: () => Promise<A>) => Promise<A>
}

/**
 * Lets the buyer move money, and shows them what has become of it. They are asked first where the same may have moved
 * already. Nothing is shown when nothing has moved.
 */
export async function moveMoney<E extends MoneyEnd>(money: MoneyToMove<E>): Promise<void> {
  const { purpose, resultOf, isLeft } = money
  const result = endOfFlow(money.start)
  if (!(await isWanted(money)) || isLeft()) return

  const sending: MoneyFlow<E>['sending'] = async (unheard, step) => {
    const isSameLaunch = thisLaunch()
    const sent = sentMoney.begin({ purpose, result: undefined, isTold: false })
    const note = (end: E): E => {
      const noted = { ...end, sent: sent.id }
      sent.add({ result: resultOf(noted) })
      return noted
    }
    note(unheard)
    awaited.add(sent.id)
    try {
      const answer = await step()
      const { end } = answer as { end?: E }
      if (end) return { ...answer, end: note(end) }
      if (!('end' in answer)) sent.settle()
      // In another visit, nobody has turned away: the page was closed for it.
      else if (isSameLaunch()) sent.add({ isTold: true })
      return answer
    } finally {
      awaited.delete(sent.id)
    }
  }
  const end = await money.move({ isLeft, sending })
  if (!end) return
  const isNews = () => !end.sent || sentMoney.open(({ isTold }) => !isTold).some(({ id }) => id === end.sent)
  if (isLeft() && !asked.has(purpose)) void result.showLater(resultOf(end), isNews)
  else result.show(resultOf(end))
}

/** What the buyer is being asked about, whether to move it again: its end is the answer. */
const asked = new Set<string>()

async function isWanted({
  purpose,
  action,
  isLeft,
}: Pick<MoneyToMove<MoneyEnd>, 'purpose' | 'action' | 'isLeft'>): Promise<boolean> {
  const [before] = sentMoney.open((money) => money.purpose === purpose)
  if (!before) return true
  asked.add(purpose)
  const isWantedAgain = await askToRepeat(action, 'Xem lần trước')
  asked.delete(purpose)
  // Its end may have come while they were thinking, and taken the place of these pages.
  if (!isWantedAgain && !isLeft() && before.isOpen()) void push(before.what.result as PageCall)
  return isWantedAgain
}

/** Whether the buyer wants to send money once more that may have been sent before. */
export const askToRepeat = (action: string, no: string): Promise<boolean> =>
  showDecision({
    title: `${action} lại?`,
    message: `Lần trước có thể đã thành công. Nếu ${action.toLowerCase()} lại, bạn có thể bị trừ tiền hai lần.`,
    yes: `${action} lại`,
    no,
  })

/** The buyer sees how money has ended, or that nobody knows yet. */
export function seeMoney(id: string, status: MoneyStatus): void {
  const sent = sentMoney.open().find((money) => money.id === id)
  if (status === 'unknown') sent?.add({ isTold: true })
  else sent?.settle()
}

/** Shows what has become of money while the module was loaded anew, or the buyer elsewhere. */
export function showLateMoney(): void {
  const [late] = sentMoney.open(({ isTold }) => !isTold)
  if (late) void push(late.what.result as PageCall)
}
