/*
 * Opens a sheet with the pages of one guide, followed by a page about the result and a question on
 * whether it helped. The guide itself is passed down, and each part looks up its content through
 * contentOf. Opening and answering each send an event with the bank and the flow.
 */
import { useState } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { PageDots, PagedRow } from '@/common/ui/scroll/paged-row'
import { AnswerButton } from '../../base/kit/answer-button'
import { showWalletSheet } from '../../base/kit/show-wallet-sheet'
import { walletLaunch } from '../../base/session/wallet-launch'
import { GuidePageView, ResultPageView } from './guide-pages'
import { contentOf, type Guide } from './guides'

/** Explains how a bank or a card is linked, and asks whether that helped. */
export function showGuide(guide: Guide): void {
  const { bankName, flow } = contentOf(guide)
  trackingFirebaseEvent('tirsel_popup_guide', { bank_name: bankName, flow, ref: launchReference() ?? '' })
  void showWalletSheet(<GuideSheet guide={guide} />, {
    title: 'Hướng dẫn liên kết',
    share: flow === 'NHLK' ? 0.75 : 0.65,
    isCloseLeft: true,
  })
}

/** Who led to the wallet, as its link tells. */
function launchReference(): string | null {
  const { deepLink, entryPage } = walletLaunch.state
  // The mark is five characters long, hence the 5 below: in 'a?ref=shop' it is found at 1, and
  // slice(6) gives 'shop'. Without an entry page or the mark the result is null.
  const at = deepLink.lastIndexOf('?ref=')
  return entryPage && at >= 0 ? deepLink.slice(at + 5) : null
}

function GuideSheet({ guide }: { guide: Guide }) {
  const content = contentOf(guide)
  // The dots count one more than the guide's pages, for the result page added at the end of the
  // row. Both must change together.
  return (
    <div className="flex h-full flex-col">
      <div className="flex min-h-0 grow flex-col">
        <PagedRow aria-label="Các bước">
          {[
            ...content.pages.map((page) => <GuidePageView key={page.title} {...page} />),
            <ResultPageView
              key="result"
              step={content.flow === 'NHLK' ? content.pages.length + 1 : 3}
              contact={content.contact}
              isPictureFirst={content.isResultPictureFirst}
            />,
          ]}
        </PagedRow>
        <div className="shrink-0 py-12">
          <PageDots count={content.pages.length + 1} size={7} width={21} gap={3} color="#2356d2" />
        </div>
      </div>
      <Survey guide={guide} />
    </div>
  )
}

function Survey({ guide }: { guide: Guide }) {
  // Undefined until answered, which is why the check below compares with undefined: false is an
  // answer as well.
  const [isHelpful, setIsHelpful] = useState<boolean>()
  const { bankName, flow } = contentOf(guide)
  const answer = (isYes: boolean) => {
    trackingFirebaseEvent('tirsel_guide_survey', {
      ref: guide === 'vpBank' ? launchReference() : '',
      bank_name: bankName || null,
      click: isYes ? 'yes' : 'no',
      flow,
    })
    // Replaces the buttons with thanks, so a second answer can't be sent while the sheet stays
    // open.
    setIsHelpful(isYes)
  }
  return (
    <footer className="flex h-80 shrink-0 items-center justify-end gap-10 border-line border-t px-16 text-12">
      {isHelpful === undefined ? (
        <>
          <p className="mr-auto w-135">Hướng dẫn này có ích cho anh/chị?</p>
          <AnswerButton isYes={false} onTap={() => answer(false)} />
          <AnswerButton isYes onTap={() => answer(true)} />
        </>
      ) : (
        <p role="status" className="w-full text-center">
          {isHelpful
            ? 'Rất vui vì có thể hướng dẫn hỗ trợ cho anh/chị.'
            : 'Cảm ơn anh/chị đã đánh giá, chúng tôi sẽ nỗ lực cải thiện!'}
        </p>
      )}
    </footer>
  )
}
