import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import type { RFGameRule } from './game-records'

/** The rules on a card. */
export const ReferralGameRulePage = ({ rule }: { rule: RFGameRule }) => (
  <main className="flex size-full flex-col bg-linear-to-b from-[#ffce7d] via-[#fcedc6] to-[#fbf0d2] pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
    <header className="flex h-44 shrink-0 items-center">
      <PageBackButton className="h-44 w-48 text-body" />
      <h1 className="flex-1 truncate text-center text-16 font-medium">{rule.title}</h1>
      <span className="w-48" />
    </header>
    <div className="mx-16 mb-16 min-h-0 flex-1 overflow-y-auto overscroll-contain rounded-8 border border-[#f1893e] bg-white px-16 py-32">
      <HtmlView html={rule.description} onLinkTap={(link) => void goToUrl(link)} className="leading-20" />
    </div>
  </main>
)
