/*
 * Shows the campaign's rules, handed over as HTML by the page that opens it, so it loads nothing
 * itself. The toolbar stays in place while the text scrolls in its box.
 */
import { Toolbar } from '@/common/ui/frame/toolbar'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { dailyCheckInGradient } from './daily-check-in-gradient'

/** The rules of the campaign. */
export default function DailyCheckInRulePage({ rulesHtml }: ArgumentsOf<'DailyCheckInRulePage'>) {
  // The root is isolated so that the gradient at z -1 stays in front of its white background.
  return (
    <div className="relative isolate flex size-full flex-col bg-white pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
      <div className={`absolute inset-x-0 top-0 -z-1 h-1/2 ${dailyCheckInGradient}`} />
      <Toolbar
        centerTitle
        className="h-44 shrink-0"
        leading={<PageBackButton className="size-48 text-muted" />}
        title={<h1 className="truncate font-medium">Thể lệ chương trình</h1>}
      />
      <div className="mx-16 mb-16 min-h-0 grow overflow-y-auto rounded-8 border border-[#3aaa35] bg-white px-16 py-32">
        <HtmlView html={rulesHtml} />
      </div>
    </div>
  )
}
