/*
 * Loads what the feedback form needs, lets the buyer fill it in and sends it. The link is read
 * into a `FeedbackForm`, which decides what is fetched and which fields are drawn. Until the
 * buyer's profile is there, the page shows a spinner, the help centre's own form or an error with
 * a retry. After that `Form` keeps the raw draft, and everything drawn or sent comes from
 * `feedbackOf`, which fills in what needs no choice. A send whose answer got lost is remembered,
 * so that repeating it takes the buyer's consent.
 */
import { useEffect, useRef, useState } from 'react'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careApp } from '../base/care-app'
import { type CareUser, fetchCareUser } from '../base/care-user'
import { careMayHaveActed, careStatusText, unknownFailure } from '../base/services/care-failure'
import { CarePage } from '../base/ui/care-page'
import { LongTextField } from '../base/ui/long-text-field'
import { SelectField } from '../base/ui/select-field'
import { showCareMessage } from '../base/ui/show-care-message'
import { type Category, fetchCategories, sendFeedback } from './feedback-api'
import {
  type Draft,
  type FeedbackForm,
  feedbackOf,
  grocery,
  hasTitle,
  isComplete,
  readForm,
} from './feedback-rules'
import { HelpView } from './help-view'

/**
 * What loading ended in. While it still runs, the page's state is undefined instead, and that
 * draws the spinner.
 */
type Loaded =
  | { profile: CareUser; categories: readonly Category[] }
  /** Nobody can be asked: the help centre's own form asks for all. */
  | 'unknownUser'
  | { message: string }

/** Asks the buyer for feedback, or for more about a claim. */
export default function FeedbackPage({ link }: { link: string }) {
  const form = readForm(link)
  const [loaded, setLoaded] = useState<Loaded>()
  const load = async () => {
    // Also runs on a retry: clearing the state first takes the error away and brings the spinner
    // back.
    setLoaded(undefined)
    setLoaded(await loadForm(form))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the link is the page's own
  useEffect(() => void load(), [])

  // Shared by the loading states and the form, so title and colour stay the same when loading
  // ends. The link's group decides the look, not a category chosen later.
  const frame = {
    title: form.isClaim ? 'Liên hệ Zorvo' : 'Góp ý',
    name: 'feedback_screen',
    look: form.group === grocery || careApp === 'station' ? 'white' : 'red',
  } as const
  // The `typeof` check has to come before `in`, which throws on a string such as 'unknownUser'.
  if (loaded && typeof loaded === 'object' && 'profile' in loaded) {
    return <Form {...loaded} form={form} frame={frame} />
  }
  return (
    <CarePage {...frame} isStill>
      {loaded === undefined ? (
        <CentredSpinner />
      ) : loaded === 'unknownUser' ? (
        <HelpView link={link} />
      ) : (
        <ErrorLoadingPage message={loaded.message} onRetry={() => void load()} />
      )}
    </CarePage>
  )
}

/**
 * Turns both answers into the one state the page draws. A failure becomes a value here, checked in
 * order: the user first, then the categories.
 */
async function loadForm({ isClaim, type, group }: FeedbackForm): Promise<Loaded> {
  // The two requests don't depend on each other, so they run side by side. A claim has no category
  // to choose and skips the second.
  const [user, categories] = await Promise.all([
    fetchCareUser(),
    isClaim ? undefined : fetchCategories(type, group),
  ])
  // Comes first, so a missing user leads to the help centre's form even if the categories failed
  // as well.
  if (!user.ok) return 'unknownUser'
  if (categories && !categories.ok) return { message: careStatusText(categories.failure) }
  // Nothing can be sent without one.
  if (categories?.value.length === 0) return { message: unknownFailure }
  // Only a claim gets here without categories: `undefined === 0` is false above, so it isn't taken
  // for an empty answer.
  return { profile: user.value, categories: categories?.value ?? [] }
}

/**
 * `categories` is empty for a claim and has at least one entry otherwise.
 */
interface FormProps {
  form: FeedbackForm
  profile: CareUser
  categories: readonly Category[]
  frame: { title: string; name: string; look: 'red' | 'white' }
}

/**
 * Mounted only once the profile is loaded, so it knows no loading state, and its draft starts
 * empty. The typed name counts only where the profile has none, which is also when its field is
 * drawn.
 */
function Form({ form, profile, categories, frame }: FormProps) {
  const [draft, setDraft] = useState<Draft>({ name: '', title: '', content: '' })
  // Merges into the latest draft rather than the one last drawn, so two changes in a row both
  // stay. A new category comes with `topic: undefined`, as the old topic belongs to another list.
  const change = (news: Partial<Draft>) => setDraft((draft) => ({ ...draft, ...news }))
  // Worked out anew on each draw and never stored in the draft. The fields, the button and the
  // request thus agree on the category and topic.
  const feedback = feedbackOf(form, profile, categories, draft)
  const leave = useBackOrExit()
  const navigator = useNavigator()
  const route = useRoute()

  /** Sent, and no answer has come. */
  const isLost = useRef(false)

  // Sends what the form holds and leaves the page once the thanks are closed. On a failure the
  // page stays open with the draft untouched, so the buyer can try again.
  const send = useOneAtATime(async () => {
    // The mark is a ref because nothing drawn depends on it. It is never taken back: after one
    // lost answer, each further try asks first, even if the one before it failed plainly.
    if (isLost.current && !(await wantsToSendAgain())) return
    const answer = await withSpinner(sendFeedback(feedback))
    if (!answer.ok) {
      const { failure } = answer
      // The service can't have acted on this one, so the mark stays as it was and a plain retry
      // needs no question.
      if (!careMayHaveActed(failure)) return showCareMessage(careStatusText(failure))
      isLost.current = true
      return showCareMessage('Chúng tôi chưa nhận được trả lời. Nội dung của bạn có thể đã đến nơi.', {
        title: 'Chưa rõ kết quả',
      })
    }
    await showCareMessage(thanks, {
      title: 'Cảm ơn bạn đã góp ý',
      buttonText: careApp === 'station' ? 'Đóng' : 'Tiếp tục mua sắm',
    })
    // "Back" may have closed the page while the feedback was on its way.
    if (navigator.isOpen(route)) leave()
  })

  // Taken from `feedback`, not from the draft, so the link's category counts too. With no category
  // the topic field is drawn without options and a tap asks for the category first; a category
  // without topics hides it. A single topic shows as chosen already.
  const { category, topic } = feedback
  const topics = category?.topics ?? []
  return (
    <CarePage
      {...frame}
      footer={
        <WideButton label="Gửi ngay" style={isComplete(feedback) ? 'Primary' : 'Disable'} onTap={send} />
      }
    >
      <div className="flex flex-col gap-24 px-16 py-32">
        {!form.isClaim && <h2 className="font-bold">{headingOf(form)}</h2>}
        {!profile.name && (
          <TextField
            label="Tên của bạn (*)"
            placeholder="Nhập họ tên của bạn"
            value={draft.name}
            onChange={(name) => change({ name })}
            autoComplete="name"
            isClearable
          />
        )}
        {hasTitle(form) && (
          <TextField
            label="Tiêu đề (*)"
            placeholder="Nhập tiêu đề"
            value={draft.title}
            onChange={(title) => change({ title })}
            isClearable
          />
        )}
        {!form.isClaim && (
          <>
            {!categories.some(({ key }) => key === form.group) && (
              <SelectField
                label="Loại hỗ trợ (*)"
                hint="Chọn loại hỗ trợ"
                options={categories.map(optionOf)}
                chosen={category && optionOf(category)}
                onChoose={({ key }) =>
                  change({ category: categories.find((category) => category.key === key), topic: undefined })
                }
              />
            )}
            {(!category || topics.length > 0) && (
              <SelectField
                label="Chọn chủ đề góp ý (*)"
                hint="Chọn chủ đề"
                options={topics.map(optionOf)}
                chosen={topic && optionOf(topic)}
                onChoose={({ key }) => change({ topic: topics.find((topic) => topic.key === key) })}
                onTap={
                  category ? undefined : () => showToast('Vui lòng chọn loại hỗ trợ', { status: 'warning' })
                }
              />
            )}
          </>
        )}
        <LongTextField
          label={
            form.isClaim ? 'Bạn muốn chia sẻ thêm về khiếu nại?' : 'Chia sẻ cụ thể cho Zorvo biết nhé (*)'
          }
          placeholder={form.isClaim ? 'Nhập nội dung bạn muốn chia sẻ' : 'Nhập chi tiết góp ý của bạn.'}
          value={draft.content}
          onChange={(content) => change({ content })}
          maxLength={3000}
        />
      </div>
    </CarePage>
  )
}

/** There is nowhere to look it up. */
const wantsToSendAgain = async () =>
  (await showBilvoDialog({
    title: 'Gửi lại?',
    content: 'Lần gửi trước có thể đã thành công. Nếu gửi lại, Zorvo có thể nhận nội dung này hai lần.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Gửi lại' },
  })) === 'right'

/**
 * Drawn for feedback only, not for claims. A link with `cat=grelby` gives "Bạn có góp ý gì cho
 * Zorvo Grelby?"; the stations' app has one heading, whatever the group.
 */
const headingOf = ({ group }: FeedbackForm) =>
  careApp === 'station'
    ? 'Bạn muốn Điểm nhận hàng cải thiện ở điểm nào?'
    : `Bạn có góp ý gì cho Zorvo${group === grocery ? ' Grelby' : ''}?`

/**
 * `SelectField` gets only key and text, so a choice comes back as a key and is looked up in the
 * full list again.
 */
const optionOf = ({ key, name }: Category) => ({ key, text: name })

const thanks =
  'Zorvo vô cùng trân trọng ý kiến của bạn và luôn cố gắng cải tiến ứng dụng để mang trải nghiệm mua sắm thoải mái và tiện lợi nhất đến cho bạn.'
