/*
 * Draws the three screens of the introduction from the content loaded by on-boarding-api, each
 * with a button to skip. The first two share a frame whose button stays in place while the content
 * scrolls; the third lets its picture reach the top edge and lays the button over it. In the
 * second, a line runs down beside the procedures, and the last one ends it with an arrow. List
 * items are keyed by their own text or picture, so these have to differ within a list. None of the
 * screens keeps state: the caller decides what skipping does and which screen is on show.
 */
import type { ReactNode } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type {
  AppKeywordEntity,
  FirstScreen,
  ProcedureEntity,
  SecondScreen,
  ThirdScreen,
} from './on-boarding-api'

/**
 * Joined to the content of each screen, so that a loaded record can be spread as props with just
 * the handler added.
 */
interface Skippable {
  onSkip: () => void
}

/** What the grocery stands for. */
export const FirstOnBoardingPage = ({ logo, title, appKeywords, onSkip }: FirstScreen & Skippable) => (
  <Screen onSkip={onSkip}>
    <GroceryPicture url={logo} placeholder={null} width={84} height={64} fit="contain" className="mx-auto" />
    <HtmlView html={title} className="mt-16 text-center text-20 leading-28" />
    <ul className="mt-32 flex flex-col gap-24">
      {appKeywords.map((keyword) => (
        <AppKeyword key={keyword.keyword} {...keyword} />
      ))}
    </ul>
  </Screen>
)

/**
 * The descriptions form one paragraph with line breaks: two of them become 'a\nb', which
 * whitespace-pre-line shows on two lines; without that class the break would shrink to a space.
 * With no suppliers their row is left out, as its top margin would otherwise leave a gap.
 */
const AppKeyword = ({ badge, keyword, descriptions, suppliers }: AppKeywordEntity) => (
  <li className="flex gap-16">
    <GroceryPicture url={badge} placeholder={null} width={32} height={32} className="shrink-0" />
    <div className="min-w-0 grow">
      <h2 className="text-20 leading-28 font-bold">{keyword}</h2>
      <p className="mt-4 leading-20 whitespace-pre-line text-body">{descriptions.join('\n')}</p>
      {suppliers.length > 0 && (
        <div className="mt-12 flex flex-wrap gap-12">
          {suppliers.map((supplier) => (
            <GroceryPicture key={supplier} url={supplier} placeholder={null} width={32} height={32} />
          ))}
        </div>
      )}
    </div>
  </li>
)

/** How one shops here. */
export const SecondOnBoardingPage = ({ logo, title, procedures, onSkip }: SecondScreen & Skippable) => (
  <Screen onSkip={onSkip}>
    <GroceryPicture url={logo} placeholder={null} width={64} height={64} className="mx-auto" />
    <h1 className="mt-16 truncate text-center text-24 leading-32 font-bold">{title}</h1>
    <ol className="mt-32">
      {procedures.map((procedure, place) => (
        <Procedure key={procedure.title} {...procedure} isLast={place === procedures.length - 1} />
      ))}
    </ol>
  </Screen>
)

/** One stage of the way from the order to the goods, beside a line that ends in an arrow. */
const Procedure = ({ title, steps, isLast }: ProcedureEntity & { isLast: boolean }) => (
  <li className="flex gap-16">
    <div aria-hidden="true" className="flex w-16 shrink-0 flex-col items-center pt-11">
      <span className="size-6 shrink-0 rounded-full bg-brand" />
      <span className={`w-1 grow bg-line-strong ${isLast ? '-mb-6' : '-mb-11'}`} />
      {isLast && (
        <ZVResourceImage image="icon24_chevron_right" width={16} height={16} className="rotate-90" />
      )}
    </div>
    <div className="min-w-0 grow pb-24">
      <h2 className="truncate text-20 leading-28 font-bold">{title}</h2>
      <ul className="mt-12 flex flex-col gap-12">
        {steps.map(({ badge, description }) => (
          <li key={description} className="flex items-center gap-12">
            <GroceryPicture url={badge} placeholder={null} width={32} height={32} className="shrink-0" />
            <p className="min-w-0 leading-20 text-body">{description}</p>
          </li>
        ))}
      </ul>
    </div>
  </li>
)

/** The last word, below a picture as wide as the screen. */
export const ThirdOnBoardingPage = ({
  illustration,
  title,
  descriptions,
  onSkip,
}: ThirdScreen & Skippable) => (
  <>
    <div className="size-full overflow-y-auto">
      <GroceryPicture url={illustration} className="w-full" />
      <div className="px-16 py-24 text-center">
        <h1 className="truncate text-24 leading-32 font-bold">{title}</h1>
        {descriptions.map((description) => (
          <p key={description} className="mt-8 leading-20 text-body">
            {description}
          </p>
        ))}
      </div>
    </div>
    <div className="absolute inset-x-0 top-0 pt-[env(safe-area-inset-top)]">
      <SkipButton onTap={onSkip} />
    </div>
  </>
)

/**
 * min-h-0 lets the content become smaller than its natural height, so it scrolls inside the frame;
 * without it a long list would push past the bottom of the screen. The padding at the top keeps
 * the button clear of the status bar. The third screen can't use this frame, because the same
 * padding would move its picture down.
 */
const Screen = ({ onSkip, children }: Skippable & { children: ReactNode }) => (
  <div className="flex size-full flex-col pt-[env(safe-area-inset-top)]">
    <SkipButton onTap={onSkip} />
    <div className="min-h-0 grow overflow-y-auto px-16 pt-8 pb-24">{children}</div>
  </div>
)

/**
 * Leaves the safe area to whoever places it, since the frame and the third screen each add that
 * padding themselves. shrink-0 keeps its full height in the frame's column when the content is
 * long.
 */
const SkipButton = ({ onTap }: { onTap: () => void }) => (
  <div className="flex shrink-0 justify-end">
    <button type="button" onClick={onTap} className="h-44 px-16 font-bold text-muted">
      Bỏ qua
    </button>
  </div>
)
