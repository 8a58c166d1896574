import { type ReactNode, useEffect, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { checkCanShow, saveClosedSurvey } from './closed-surveys'
import { fetchNPS, type NPS, sendNPS, type ThanksCard } from './survey-api'

interface SurveyOptions {
  /** The buyer has asked for the survey: it comes however often it was closed. */
  isOpenSurvey: boolean
}

/** Asks for the buyer's opinion; false when no survey is open. */
export async function showSurvey({ isOpenSurvey }: SurveyOptions): Promise<boolean> {
  const { top } = rootNavigator
  const answer = await fetchNPS({ isOpenSurvey })
  // It would only disturb who has gone on to another page.
  if (!answer.ok || !answer.value.isOpen || rootNavigator.top !== top) return false
  const survey = answer.value
  if (!isOpenSurvey && !checkCanShow(survey.quarter)) return false
  const close = () => {
    if (!isOpenSurvey) saveClosedSurvey(survey.quarter)
  }
  void showOGBottomSheet(<NPSBottomSheet survey={survey} onClose={close} />, {
    label: survey.title,
    ...{ enableDrag: false, isDismissible: false, closesOnBack: false },
  })
  return true
}

interface NPSBottomSheetProps {
  survey: NPS
  /** Closed without an answer. */
  onClose: () => void
}

function NPSBottomSheet({ survey, onClose }: NPSBottomSheetProps) {
  const close = useClose()
  const [isCompleted, setIsCompleted] = useState(false)
  if (isCompleted) return <NPSThankYou card={survey.thanksCard} />

  const submit = (point: number | undefined, feedbackContent: string) => {
    const { extraDescription, reminderMessage, surveyId } = survey
    if (point !== undefined) {
      // The buyer has done their part, whatever becomes of it.
      void sendNPS({ point, feedbackContent, surveyId })
      setIsCompleted(true)
    } else if (extraDescription !== '')
      showSnackBar({ type: 'error', message: reminderMessage, bottomPadding: 72 })
  }
  return (
    <NPSSurvey
      survey={survey}
      onSubmit={submit}
      onClose={() => {
        close()
        onClose()
      }}
    />
  )
}

interface NPSSurveyProps {
  survey: NPS
  onSubmit: (point: number | undefined, feedbackContent: string) => void
  onClose: () => void
}

function NPSSurvey({ survey, onSubmit, onClose }: NPSSurveyProps) {
  const [point, setPoint] = useState<number>()
  const [feedbackContent, setFeedbackContent] = useState('')
  return (
    <Card
      onClose={onClose}
      button={<WideButton label="Hoàn tất" onTap={() => onSubmit(point, feedbackContent)} />}
    >
      <GroceryPicture url={survey.image} height={100} />
      <h2 className="text-24 font-bold">{survey.title}</h2>
      <p>{survey.question}</p>
      <p className="text-muted">{survey.description}</p>
      <div role="radiogroup" aria-label={survey.question} className="flex flex-col items-center gap-12">
        {rows.map((numbers) => (
          <div key={numbers[0]} className="flex gap-12">
            {numbers.map((number) => (
              <RatingNumber
                key={number}
                number={number}
                isSelected={number === point}
                onTap={() => setPoint(number)}
              />
            ))}
          </div>
        ))}
      </div>
      {point !== undefined && (
        <label className="w-full text-left">
          {survey.extraDescription}
          <textarea
            rows={4}
            value={feedbackContent}
            onChange={({ target }) => setFeedbackContent(target.value)}
            className="mt-8 block w-full resize-none rounded-4 border border-line-strong p-12 leading-20 outline-none focus:border-muted"
          />
        </label>
      )}
    </Card>
  )
}

const rows = [
  [0, 1, 2, 3, 4, 5],
  [6, 7, 8, 9, 10],
]

interface RatingNumberProps {
  number: number
  isSelected: boolean
  onTap: () => void
}

const RatingNumber = ({ number, isSelected, onTap }: RatingNumberProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a button keeps the focus and the keyboard as they are
  <button
    type="button"
    role="radio"
    aria-checked={isSelected}
    onClick={onTap}
    className="size-40 rounded-full border-3 border-[#fdede2] text-16 font-bold text-muted aria-checked:border-brand"
  >
    {number}
  </button>
)

/** Goes by itself. */
function NPSThankYou({ card }: { card: ThanksCard }) {
  const navigator = useNavigator()
  const route = useRoute()
  const close = useClose()
  useEffect(
    () =>
      after(3000, () => {
        if (navigator.isTop(route)) navigator.close(route)
      }),
    [navigator, route],
  )
  return (
    <Card onClose={close} button={<WideButton label="Đóng" onTap={() => close()} />}>
      <GroceryPicture url={card.image} height={210} />
      <h2 className="text-16 font-medium">{card.title}</h2>
      <p>{card.description}</p>
    </Card>
  )
}

interface CardProps {
  onClose: () => void
  button: ReactNode
  children: ReactNode
}

const Card = ({ onClose, button, children }: CardProps) => (
  <section className="flex min-h-0 flex-col">
    <div className="shrink-0">
      <CloseButton onClose={() => onClose()} className="m-16" />
    </div>
    <div className="flex min-h-0 flex-col items-center gap-12 overflow-y-auto px-16 pb-24 text-center *:shrink-0">
      {children}
    </div>
    <div className="shrink-0 border-t border-line px-16 py-8">{button}</div>
  </section>
)
