/*
 * Lays out the guides as tabs, each with its text in a scrolling part and a button fixed below it.
 * The tab bar and the panels share one controller: a change of its index renders the screen again
 * and unhides the matching panel. Tapping a button only passes the guide's `way` to `onTopUp`;
 * where that leads is up to the caller.
 */
import { useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabController } from '@/common/ui/frame/tab-controller'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { TabTitle } from '@/grocery/base/ui/tab-title'
import { useBloc } from '@/platform/state/use-bloc'
import type { TopUpWay } from '../top-up-ways'
import { type Guide, guides } from './guides'

/** Explains the ways of topping up the wallet, each with a button that begins it. */
export function GrelbyWalletHelpScreen({ onTopUp }: { onTopUp: (way: TopUpWay) => void }) {
  // Created once and kept across renders, since a new controller would go back to its initial tab.
  // Its length comes from `guides`, the same list that yields the tabs and the panels, so the
  // three can't drift apart.
  const [controller] = useState(() => new TabController(guides.length))
  // Subscribes the screen to the controller. Every panel stays mounted, and the index only decides
  // which one isn't `hidden`.
  const { index } = useBloc(controller)
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Hướng dẫn nạp" />
      <TabBar
        controller={controller}
        isScrollable
        label="Cách nạp"
        className="h-40 shrink-0 border-b border-line"
        tabClassName="border-b-2 border-transparent px-12 text-muted aria-selected:border-error aria-selected:font-bold aria-selected:text-error"
      >
        {guides.map(({ title }) => (
          <TabTitle key={title} title={title} />
        ))}
      </TabBar>
      {guides.map((guide, at) => (
        <div key={guide.way} role="tabpanel" hidden={at !== index} className="flex min-h-0 grow flex-col">
          <div className="min-h-0 grow overflow-y-auto overscroll-contain">
            <GuideView guide={guide} />
          </div>
          <div className="shrink-0 border-t border-line px-16 pt-8 pb-[calc(env(safe-area-inset-bottom)+8px)]">
            <button
              type="button"
              onClick={() => onTopUp(guide.way)}
              className="h-48 w-full rounded-4 bg-[#2356d2] text-16 text-white active:brightness-92"
            >
              {guide.button}
            </button>
          </div>
        </div>
      ))}
    </main>
  )
}

/**
 * Draws the parts of a guide in a fixed order and leaves out those it lacks. The guide for
 * `station` has neither `sources` nor `steps`, so its advantages follow the introduction directly
 * and the logos come last. Steps are numbered by their place in the list: index 0 reads as "Bước
 * 1".
 */
const GuideView = ({ guide: { introduction, sources, advantages, logos, steps } }: { guide: Guide }) => (
  <div className="flex flex-col gap-12 py-16 leading-20 text-body *:px-16">
    <p>{introduction}</p>
    {sources && <Bullets texts={sources} />}
    <h2 className="font-bold text-ink">Ưu điểm</h2>
    <Bullets texts={advantages} />
    <div className={`flex shrink-0 gap-8 ${sideways}`}>
      {logos.pictures.map((url) => (
        <GroceryPicture key={url} url={url} alt="" width={logos.width} height={24} className="shrink-0" />
      ))}
    </div>
    {steps && (
      <>
        <h2 className="mt-8 text-16 font-bold text-ink">Hướng dẫn thực hiện</h2>
        <ol className={`flex gap-10 ${sideways}`}>
          {steps.map(({ picture, text }, index) => (
            <li key={picture} className="w-160 shrink-0">
              <div className="rounded-6 border border-line p-5">
                <GroceryPicture url={picture} alt="" width={148} height={300} fit="contain" />
              </div>
              <h3 className="mt-12 font-bold text-ink">Bước {index + 1}</h3>
              <p className="mt-4">{text}</p>
            </li>
          ))}
        </ol>
      </>
    )}
  </div>
)

/**
 * Shared by the row of logos and the row of steps, which scroll sideways without a visible bar. It
 * can stand below `GuideView` because it is read at render time, when the module has been
 * evaluated.
 */
const sideways = 'overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden'

/**
 * The text itself is the key, so no line may occur twice within one list.
 */
const Bullets = ({ texts }: { texts: readonly string[] }) => (
  <ul className="flex flex-col gap-8">
    {texts.map((text) => (
      <li
        key={text}
        className="flex gap-8 before:mt-8 before:size-4 before:shrink-0 before:rounded-full before:bg-ink"
      >
        {text}
      </li>
    ))}
  </ul>
)
