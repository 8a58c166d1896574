/*
 * Shows the home of the help centre: a banner, the last orders of a linked buyer, common
 * questions, topics and ways to get in touch. Questions and config load side by side into two
 * Fetched states when it appears. Only the questions hold back the page and can show an error with
 * a retry; the config merely improves the banner and the phone number. HelpHome brings no frame of
 * its own, so it can stand in a page or in a tab.
 */
import { useEffect } from 'react'
import { getLocalConfig } from '@/common/payment/config-api'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { launchUrl } from '@/platform/device/launch-url'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../base/utility-pages'
import { fetchArticles, fetchHelpConfig, fetchTopics } from '../help-api'
import { Articles } from '../questions/articles'
import { LastOrders } from './last-orders'
import { Topics } from './topics'

/** Where buyers look for help: questions, their last orders, and ways to reach somebody. */
export function HelpHome() {
  const questions = useOwnBloc(() => new Fetched(fetchQuestions))
  const config = useOwnBloc(() => new Fetched(fetchHelpConfig))
  const { isLoading, answer } = useBloc(questions)
  const { answer: configAnswer } = useBloc(config)
  const { userStatus } = useTirselUser()
  // Runs at the start and again on each retry. The event is logged only after a load that
  // succeeded: if the first fails and the retry works, it is logged once.
  const load = async () => {
    if (await questions.load())
      logEvent('digital_help_center', { orderid: 'none', category: 'none', source: 'none' })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for once
  useEffect(() => {
    void load()
    void config.load()
  }, [])

  // Has to stay below the hooks, which React needs in the same order on every render. The spinner
  // doesn't wait for the config.
  if (isLoading) return <CentredSpinner />
  // While the config is loading or has failed, both values are undefined. The banner then falls
  // back to the bundled picture, and the phone number to the one from the local config.
  const { appBanner, supportPhoneNumber } = configAnswer?.ok ? configAnswer.value : {}
  return (
    <div className="flex flex-col gap-24 pb-56 text-14 text-body">
      <header className="relative flex h-140 items-center justify-center bg-info">
        <ImageEx
          url={appBanner || 'assets/loading_banner.png'}
          fit="cover"
          className="absolute inset-0 size-full"
        />
        <h2 className="relative px-32 text-center font-bold text-white [text-shadow:0_1px_3px_#0008]">
          Xin chào! Chúng tôi có thể giúp gì cho bạn?
        </h2>
      </header>
      {userStatus === 'Linked' && <LastOrders />}
      {answer?.ok ? (
        <>
          <section className="px-16">
            <h2 className="mb-12 font-bold text-16 text-ink">Câu hỏi thường gặp</h2>
            <Articles articles={answer.value.articles} />
          </section>
          <Topics topics={answer.value.topics} />
        </>
      ) : (
        <ErrorLoadingPage onRetry={() => void load()} />
      )}
      <button
        type="button"
        onClick={() => void openPage('helpRequests')}
        className="mx-16 flex items-center justify-between rounded-8 bg-white p-16 font-bold text-ink"
      >
        Lịch sử trợ giúp
        <ActionArrow size={18} />
      </button>
      <Contact phone={supportPhoneNumber || getLocalConfig().serviceConfig?.helpPhoneBuyer || ''} />
    </div>
  )
}

/**
 * Asks for both at once and succeeds only if both do, so the page never shows questions without
 * topics. If the articles arrive but the topics fail, the failure of the topics is returned and
 * the articles are dropped; if both fail, that of the articles is returned.
 */
async function fetchQuestions() {
  const [articles, topics] = await Promise.all([fetchArticles(), fetchTopics()])
  if (!articles.ok) return articles
  return topics.ok ? ok({ articles: articles.value, topics: topics.value }) : topics
}

/**
 * An empty phone leaves out the button for calling, and the one for writing takes the whole width.
 * The label keeps the number as it came, while the link keeps only digits and plus signs: '1900
 * 1234' is dialled as tel:19001234.
 */
const Contact = ({ phone }: { phone: string }) => (
  <section className="px-16">
    <h2 className="font-bold text-16 text-ink">Liên hệ với Zorvo</h2>
    <p className="mt-4 mb-12">Bạn không tìm thấy câu trả lời của mình?</p>
    <div className="flex gap-8 *:flex-1">
      <ContactButton
        icon="assets/faq/ic_faq_mail.png"
        label="Gửi yêu cầu"
        onTap={() => void openPage('requestHelp')}
      />
      {phone && (
        <ContactButton
          icon="assets/faq/ic_faq_phone.png"
          label={phone}
          onTap={() => void launchUrl(`tel:${phone.replace(/[^\d+]/g, '')}`)}
        />
      )}
    </div>
  </section>
)

const ContactButton = ({ icon, label, onTap }: { icon: string; label: string; onTap: () => void }) => (
  <BouncingButton
    onPressed={onTap}
    className="flex h-48 items-center justify-center gap-8 rounded-8 bg-white font-bold text-ink"
  >
    <ImageEx url={icon} color="var(--color-brand)" className="size-20" />
    {label}
  </BouncingButton>
)
