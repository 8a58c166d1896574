/*
 * Draws the bot's questions in a strip that scrolls sideways, each with its picture and at most
 * two lines of text. An empty list gives six shimmering places of the same width instead, so this
 * component can't tell "still loading" from "there are none". The page settles that by leaving the
 * section out once the list has loaded without questions.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { QuickQuestion } from './chat-records'

interface QuickQuestionsProps {
  /** Their places are held as long as there are none. */
  questions: readonly QuickQuestion[]
  /**
   * Gets the whole question rather than its id, because the app is sent both the id and the name.
   */
  onTap: (question: QuickQuestion) => void
}

/** What the grocery's care bot can be asked with a tap. */
export const QuickQuestions = ({ questions, onTap }: QuickQuestionsProps) => (
  <section aria-labelledby="quick-questions" className="shrink-0 border-b-8 border-line pb-12">
    <h2 id="quick-questions" className="p-16 text-14 font-bold text-body">
      Hỏi nhanh Grelby
    </h2>
    <div className="flex h-80 overflow-x-auto px-4 [scrollbar-width:none]">
      {questions.length > 0
        ? questions.map((question) => (
            <button
              key={question.id}
              type="button"
              onClick={() => onTap(question)}
              className="flex w-88 shrink-0 flex-col items-center px-12 text-12 leading-16 font-bold text-body"
            >
              <ImageEx
                url={question.avatar}
                width={40}
                height={40}
                fit="cover"
                className="mb-8 shrink-0 rounded-8 not-data-loaded:bg-line"
              />
              <span className="line-clamp-2">{question.name}</span>
            </button>
          ))
        : [1, 2, 3, 4, 5, 6].map((place) => (
            <div key={place} className="flex w-88 shrink-0 flex-col items-center px-12">
              <ShimmerContainer className="mb-8 size-40 rounded-full" />
              <ShimmerContainer className="mb-6 h-10 w-full rounded-4" />
              <ShimmerContainer className="h-10 w-50 rounded-4" />
            </div>
          ))}
    </div>
  </section>
)
