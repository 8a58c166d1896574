/*
 * Lists the steps of the game beside their pictures and marks the one the buyer stands at. A
 * single index, taken from the first selected step, decides the colour of each heading, the colour
 * of each joining line and which item has aria-current. Links in the descriptions go through
 * goToUrl.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { PlayGuideEntity } from '../lucky-money-main'

/** The steps of the game. A line joins their pictures, red as far as the buyer has come. */
export function PlayGuide({ guide: { title, steps } }: { guide: PlayGuideEntity }) {
  // A line is red where its step's place is below this index. With four steps and the third
  // selected it is 2, so the lines after places 0 and 1 are red and the one after 2 is grey. With
  // no step selected it is -1: no line is red and no step is marked.
  const current = steps.findIndex(({ isStepSelected }) => isStepSelected)
  // Without steps the title is left out as well.
  if (steps.length === 0) return null
  return (
    <section className="px-16 pt-24">
      <HtmlView html={title} className="text-center text-16 leading-20 font-bold text-ink uppercase" />
      <ol className="mt-12 rounded-12 bg-white p-16 shadow-[0_2px_12px_#0f1e2914]">
        {steps.map(({ image, title: name, description, subDescription }, place) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: steps are known by their place
            key={place}
            aria-current={place === current ? 'step' : undefined}
            className="flex gap-12 not-last:pb-15"
          >
            <div className="relative shrink-0">
              <GroceryPicture url={image} width={22} height={22} />
              {place < steps.length - 1 && (
                <span
                  className={`absolute top-27 -bottom-10 left-10 w-2 rounded-full ${place < current ? 'bg-brand' : 'bg-line-strong'}`}
                />
              )}
            </div>
            <div className="min-w-0 flex-1 text-14 leading-18 text-body">
              <h2 className={`font-bold ${place === current ? 'text-brand' : 'text-ink'}`}>{name}</h2>
              <HtmlView html={description} onLinkTap={goToUrl} className="mt-2" />
              {subDescription && <HtmlView html={subDescription} onLinkTap={goToUrl} className="mt-4" />}
            </div>
          </li>
        ))}
      </ol>
    </section>
  )
}
