import { checkConnectivity } from '@/platform/device/connectivity'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../client/open-answer'
import { whoSignsIn } from '../client/wallet-tokens'
import { thisLaunch } from '../session/of-launch'
import { askForSignIn } from '../session/tell-app'
import { walletEvents } from '../session/wallet-events'
import { walletSession } from '../session/wallet-session'
import { openPage } from '../wallet-pages'
import { showAlert } from './show-alert'

export interface TellOptions {
  /** Stands behind the general text, "[001]", so that the help line knows which call it was. */
  tag?: string
  /** What follows once the buyer has read that the session is over; by default they sign in again. */
  onSessionOver?: () => void
}

/**
 * Tells the buyer why a call failed, by the wallet's rules, and completes when they have closed that. Nothing is told of a
 * call that a new visit has cancelled.
 */
export async function tellFailure(
  failure: WalletFailure,
  { tag, onSessionOver = signInAgain }: TellOptions = {},
): Promise<void> {
  if (failure.kind === 'cancelled') return
  if (failure.kind === 'sessionOver') return tellSessionOver(onSessionOver)
  await showAlert({ message: await textOfFailure(failure, tag) })
}

/** What a page tells of a failure that it shows itself. */
export async function textOfFailure(failure: WalletFailure, tag?: string): Promise<string> {
  if (failure.kind === 'sessionOver') return sessionOver
  if (failure.kind === 'notSent' && failure.reason) return textOfFailure(failure.reason, tag)
  if (failure.kind === 'refused' && failure.message) return failure.message
  if (failure.kind === 'unreachable' && (await checkConnectivity()) === 'none') return noNetwork
  if (isKeptOut(failure)) return outOfRegion
  return ['Đã có lỗi xảy ra. Vui lòng thử lại', tag].filter(Boolean).join(' ')
}

/** Who calls from abroad is answered by a gateway, with a page. */
const isKeptOut = (failure: WalletFailure): boolean =>
  failure.kind === 'status'
    ? failure.status < 500 && typeof failure.answer === 'string'
    : failure.kind === 'unreadable' && failure.error instanceof SyntaxError

/** For pages that show failures themselves: of one that no retry helps against, the buyer is told besides. */
export function tellIfSessionOver<T>(answer: Result<T, WalletFailure>): Result<T, WalletFailure> {
  if (!answer.ok && answer.failure.kind === 'sessionOver') void tellFailure(answer.failure)
  return answer
}

/** The app lets the buyer sign in again; the wallet does where only its own password is wanted. */
async function signInAgain(): Promise<void> {
  const isSameLaunch = thisLaunch()
  const { phone = '' } = walletSession.state
  const who = await whoSignsIn()
  if (!isSameLaunch()) return
  if (who === 'app') askForSignIn()
  if (who === 'wallet' && (await openPage('sign_in', { phone }))) walletEvents.kycChanged.send()
}

const sessionOver = 'Phiên làm việc hết hạn, bạn vui lòng đăng nhập lại.'
const noNetwork = 'Kết nối mạng hiện đang gián đoạn. Bạn vui lòng kiểm tra và thử lại nhé!'
const outOfRegion =
  'Thao tác không thành công do kết nối Internet của bạn nằm ngoài vùng hỗ trợ của Grelby (ngoài lãnh thổ Việt Nam). Vui lòng kiểm tra kết nối và thử lại.'

/** Several calls may end like this until the buyer has signed in: it is told, and answered, once. */
function tellSessionOver(then: () => unknown): Promise<void> {
  telling ??= tell(then).finally(() => {
    telling = undefined
  })
  return telling
}

async function tell(then: () => unknown): Promise<void> {
  const isSameLaunch = thisLaunch()
  await showAlert({ message: sessionOver, mustBeRead: true })
  // It also closes when another buyer comes, whose session this isn't.
  if (isSameLaunch()) await then()
}

let telling: Promise<void> | undefined
