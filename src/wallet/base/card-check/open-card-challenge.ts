import { isOwnHost, parseAddress } from '@/platform/navigation/address'
import { payOnBankPage } from '../kit/bank-page'

export interface ChallengeEnd {
  /** What the gateway's last address says. `review` means that it isn't decided yet, as when the bank was left at work. */
  outcome: 'success' | 'fail' | 'review'
  message: string
}

/**
 * Shows the page on which a card's bank asks whether it is really the holder who wants this. Completes with what the
 * last address says, or with nothing when the buyer left. About money, that proves nothing: ask the service.
 */
export async function openCardChallenge(
  page: { html: string } | { url: string | undefined },
  { purpose, title }: { purpose: 'topup' | 'tokenization'; title: string },
): Promise<ChallengeEnd | undefined> {
  // Only the path counts: the bank's first address holds the way back among its parameters.
  const end = `^[^?#]*cybersource[^?#]*/(success|fail|review)/${purpose}/result`
  const { url, isAtWork } = await payOnBankPage({
    title,
    ...('html' in page
      ? { html: `<!DOCTYPE html><html><body>${page.html}</body></html>` }
      : { url: page.url ?? '' }),
    stopAt: end,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  if (isAtWork) return { outcome: 'review', message: '' }
  const [, outcome] = new RegExp(end).exec(url ?? '') ?? []
  const address = url === undefined ? undefined : parseAddress(url)
  if (!outcome || !address) return undefined
  return {
    // A foreign site could claim anything.
    outcome: isOwnHost(address.hostname) ? (outcome as ChallengeEnd['outcome']) : 'review',
    message: address.searchParams.get('message') ?? '',
  }
}
