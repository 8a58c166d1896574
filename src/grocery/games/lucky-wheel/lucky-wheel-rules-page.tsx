/*
 * Draws the rules over the game's background. Their HTML arrives with the page's arguments, so
 * nothing is fetched here, and a tapped link goes through goToUrl.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { useBloc } from '@/platform/state/use-bloc'
import { ClaimRewardAppBar } from './kit/claim-reward-app-bar'
import { lwConfigs } from './lw-configs'

/** The rules in a frame, whose upper edge the title overlaps. */
export default function LuckyWheelRulesPage({ rulesHtml }: ArgumentsOf<'luckyWheelRules'>) {
  // The subscription redraws the frame when updateThemeConfig takes over colours from the server;
  // until then the built-in ones show.
  const { frame } = useBloc(lwConfigs)
  // The section and the box both have min-h-0, which lets them become lower than their content.
  // Long rules therefore scroll inside the frame instead of stretching the page past the screen.
  return (
    <main className="relative flex size-full flex-col bg-[#438719]">
      <div aria-hidden="true" className="absolute inset-0">
        <ResourceImage name="img_wheel_bg_page.png" fit="cover" className="size-full" />
      </div>
      <div className="relative">
        <ClaimRewardAppBar />
      </div>
      <section className="relative mx-16 mt-28 mb-32 flex min-h-0 flex-1 flex-col">
        <h1 className="pointer-events-none absolute inset-x-0 top-0 flex -translate-y-1/2 justify-center">
          <ResourceImage name="img_title_rule.png" alt="Thể lệ" height={50} />
        </h1>
        <div
          className="min-h-0 flex-1 overflow-hidden rounded-[38px] border-6 pt-33 pb-16"
          style={{
            background: hexToColor(frame.backgroundColor),
            borderColor: hexToColor(frame.borderColor),
          }}
        >
          <div className="h-full overflow-y-auto px-16">
            <HtmlView html={rulesHtml} onLinkTap={(link) => void goToUrl(link)} className="leading-20" />
          </div>
        </div>
      </section>
    </main>
  )
}
