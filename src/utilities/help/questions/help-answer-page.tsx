/*
 * Shows one article: its title, the web page at its address, a yes or no vote, and a button to the
 * request form. One set of facts, drawn from the article and the order, goes out with the event on
 * opening and again with a vote. The article and the order are handed on to the form, which fills
 * its request from them.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { ZenDeskScreen } from '@/common/help/zen-desk-screen'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { HelpOrder } from '../../base/help/support-row'
import { openPage } from '../../base/utility-pages'
import type { Article } from '../help-api'

interface HelpAnswerPageProps {
  article: Article
  /** What the buyer wants help with. */
  order?: HelpOrder
}

/** A question and its answer, and a way on for those whom it doesn't help. */
export default function HelpAnswerPage({ article, order }: HelpAnswerPageProps) {
  const { title, htmlUrl = '' } = article
  // Without an order, `orderid` and `category` are told as 'none'. `id` carries the article's
  // title, and the `title` key is left out altogether when there is no title.
  const facts = {
    orderid: order?.orderId ?? 'none',
    block: 'none',
    id: title,
    category: order?.categoryId ?? 'none',
    ...(title && { title }),
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => logEvent('digital_faq', facts), [])

  return (
    <BannerPage title="Liên hệ hỗ trợ" isLeftTitle leading={<BackButton />}>
      <div className="flex size-full flex-col">
        <article className="mx-16 mt-16 mb-12 flex min-h-0 grow flex-col rounded-8 bg-white p-6">
          <h2 className="p-10 font-bold text-14 text-body">{title}</h2>
          <div className="min-h-0 grow">
            <ZenDeskScreen link={htmlUrl} isHasAppBar={false} />
          </div>
        </article>
        <Usefulness onChoose={(like) => logEvent('digital_faq_like', { ...facts, like })} />
        <BottomButton
          label="Gửi yêu cầu trợ giúp"
          onTap={() => void openPage('requestHelp', { order, article })}
        />
      </div>
    </BannerPage>
  )
}

type Like = 'yes' | 'no'

/**
 * Neither button is marked until the first tap. A tap reports the vote and then marks its button;
 * a later tap reports again and moves the mark, so an event stands for a tap and not for a buyer.
 */
function Usefulness({ onChoose }: { onChoose: (like: Like) => void }) {
  const [chosen, setChosen] = useState<Like>()
  // Called as a plain function, not used as a component: a component defined in here would be a
  // new type at each render, and React would mount its button anew.
  const button = (like: Like, label: string, thumb: ReactNode) => (
    <BouncingButton
      scaleFactor={0.9}
      aria-pressed={chosen === like}
      onPressed={() => {
        onChoose(like)
        setChosen(like)
      }}
      className={`flex items-center gap-4 p-8 ${chosen === like ? 'text-info' : 'text-muted'}`}
    >
      {thumb}
      {label}
    </BouncingButton>
  )
  return (
    <div className="flex items-center gap-8 px-16 pb-8 text-12 text-body">
      <span className="grow">Thông tin có hữu ích với bạn</span>
      {button('yes', 'Có', <Thumb />)}
      {button('no', 'Không', <Thumb isDown />)}
    </div>
  )
}

/**
 * One drawing serves both votes, turned by 180 degrees for the thumb that points down. It is
 * hidden from screen readers because the label beside it says the same.
 */
const Thumb = ({ isDown = false }: { isDown?: boolean }) => (
  <svg
    viewBox="0 0 24 24"
    className={`size-20 ${isDown ? 'rotate-180' : ''}`}
    fill="currentColor"
    aria-hidden="true"
  >
    <path d="M2 21h4V9H2v12zM22 10a2 2 0 0 0-2-2h-6.300l1-4.600c.1-.6 0-1.100-.4-1.500L13.200 1 7.600 6.600C7.200 7 7 7.500 7 8v11a2 2 0 0 0 2 2h9c.8 0 1.500-.5 1.800-1.200l3-7c.1-.3.2-.5.2-.8v-2z" />
  </svg>
)
