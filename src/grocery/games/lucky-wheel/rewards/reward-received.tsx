/*
 * Lays out a win that needs no choice: description, picture, a second text with an info icon, and
 * the buttons. All of it comes from the play's rewardInfo, except the picture, which the money or
 * gift page passes as children. The frame around it adds the app bar and confetti.
 */
import type { ReactNode } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { imageUrl } from '@/common/ui/media/resource-images'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { LKButtonRow } from '../kit/lk-button-row'
import { RewardFrame } from './reward-frame'

/**
 * The gift page has the same arguments, so the money page's type fits both.
 */
type RewardReceivedProps = ArgumentsOf<'luckyWheelMoneyReceived'> & { children: ReactNode }

/** What a turn has won, and what to do with it; the picture is the page's own. */
export function RewardReceived({ play, rulesHtml, children }: RewardReceivedProps) {
  const { description, subDescription, bottomSheetInfo, buttons } = play.rewardInfo
  const { title, description: content } = bottomSheetInfo
  // Runs for a tap on any link in the second text, including the icon appended to it. The sheet
  // opens only if it has both a title and a content.
  const explain = () => {
    if (title !== '' && content !== '')
      void showHtmlContentBottomSheet({ title, content, buttonText: 'Đã hiểu' })
  }
  return (
    <RewardFrame rulesHtml={rulesHtml} banner="img_wheel_congratulation_banner.png">
      <HtmlView html={description} className="mt-16 px-16 text-center leading-20 text-body" />
      <div className="relative mt-32 size-211 shrink-0">{children}</div>
      <div className="w-full p-16 pt-32">
        <HtmlView
          html={`${subDescription} <a href="#"><img src="${imageUrl('icon16_info')}" alt="Chi tiết" width="16" height="16"></a>`}
          onLinkTap={explain}
          className="text-center leading-20 text-ink [&_:is(b,strong)]:text-body [&_img]:align-text-bottom"
        />
        <div className="mt-24">
          <LKButtonRow buttons={buttons} />
        </div>
      </div>
    </RewardFrame>
  )
}
