/*
 * Draws the home's prompts about how to address the buyer: first the question, then a message that
 * tells whether the answer was saved. `HomeBloc` holds the current prompt, and each step replaces
 * or hides it, so the two never show together. A choice hides the question, is sent under a
 * spinner and comes back as the message, from which the buyer can change the answer or try again.
 */
import { useEffect } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { HomeBloc } from '../home-bloc'
import { type Gender, updateUserGender } from './update-user-gender'

/** Asks how to address the buyer, and tells whether the answer was kept. */
export function UserGenderSelection() {
  const home = useProvided(HomeBloc)
  const prompt = useBloc(home, { select: (state) => state.prompt })

  // The prompt is hidden first, so no second choice can be made from it while the request runs.
  // `question` and `gender` travel on into the message, because asking again or retrying needs
  // them once the first prompt is gone.
  const update = async (question: string, gender: Gender) => {
    home.hidePrompt()
    const isSaved = await withSpinner(updateUserGender(gender))
    home.showPrompt({ kind: 'ShowUpdateUserGenderStatusSnackBarState', isSaved, question, gender })
  }

  switch (prompt?.kind) {
    case 'ShowGenderSelectionSnackBarState':
      return (
        <GenderSelection
          question={prompt.question}
          gender={prompt.gender}
          // The buyer sees the choice before it goes.
          onSelected={(gender) => after(200, () => void update(prompt.question, gender))}
          onClose={() => home.hidePrompt()}
        />
      )
    // The same button serves both outcomes: after a success it brings the question back with the
    // saved choice marked, after a failure it sends the same choice again without asking.
    case 'ShowUpdateUserGenderStatusSnackBarState': {
      const { isSaved, question, gender } = prompt
      return (
        <UserGenderUpdatingStatus
          isSaved={isSaved}
          onAction={() =>
            isSaved
              ? home.showPrompt({ kind: 'ShowGenderSelectionSnackBarState', question, gender })
              : void update(question, gender)
          }
          onDismissed={() => home.hidePrompt('ShowUpdateUserGenderStatusSnackBarState')}
        />
      )
    }
    // Covers both no prompt and prompts of other kinds, which are not drawn here.
    default:
      return null
  }
}

interface GenderSelectionProps {
  question: string
  /**
   * Any number may come in, not only the two that can be chosen.
   */
  gender: number
  onSelected: (gender: Gender) => void
  onClose: () => void
}

const genders = [
  [1, 'Anh'],
  [2, 'Chị'],
] as const

/**
 * Exactly one radio is always marked: 1 marks "Anh", any other number marks "Chị". With `gender`
 * 0, the first compares false with true and stays empty, the second compares false with false and
 * is chosen.
 */
const GenderSelection = ({ question, gender, onSelected, onClose }: GenderSelectionProps) => (
  <section className="absolute inset-x-0 bottom-[calc(64px+env(safe-area-inset-bottom))] bg-white pb-16 shadow-[0_-2px_4px_rgb(0_0_0/12%)]">
    <div className="flex items-start">
      <ZVResourceImage image="icon16_info_blue" width={16} height={16} className="m-12" />
      <p className="grow py-12 text-body">{question}</p>
      <CloseButton className="m-12" onClose={onClose} size={16} />
    </div>
    <RadioGroup label={question} className="flex pl-32">
      {genders.map(([value, label]) => (
        <Radio
          key={value}
          isChosen={(gender === 1) === (value === 1)}
          // A tap on the chosen one confirms it.
          onChoose={() => onSelected(value)}
          className="w-2/7 items-center gap-6 text-body"
        >
          {label}
        </Radio>
      ))}
    </RadioGroup>
  </section>
)

interface UserGenderUpdatingStatusProps {
  isSaved: boolean
  onAction: () => void
  onDismissed: () => void
}

/**
 * A success goes away by itself after five seconds; a failure stays until the buyer retries. The
 * effect returns what calls the timer off, so leaving early or a change of `isSaved` stops the
 * wait. `onDismissed` is a new function on each render of the parent, and as a dependency it would
 * start the five seconds over.
 */
function UserGenderUpdatingStatus({ isSaved, onAction, onDismissed }: UserGenderUpdatingStatusProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one wait for each message
  useEffect(() => (isSaved ? after(5000, onDismissed) : undefined), [isSaved])
  return (
    <div
      role="status"
      className="absolute inset-x-16 bottom-[calc(80px+env(safe-area-inset-bottom))] flex items-start gap-12 rounded-8 bg-ink-soft p-12 text-white"
    >
      <ZVResourceImage
        image={isSaved ? 'icon16_success_solid' : 'icon16_error_solid'}
        width={16}
        height={16}
        iconColor="white"
      />
      <p className="grow">
        {isSaved ? 'Cảm ơn bạn! Đã cập nhật thành công' : 'Chưa thể cập nhật. Thử lại bạn nhé'}
      </p>
      <button type="button" onClick={onAction} className="shrink-0 underline">
        {isSaved ? 'Thay đổi' : 'Thử lại'}
      </button>
    </div>
  )
}
