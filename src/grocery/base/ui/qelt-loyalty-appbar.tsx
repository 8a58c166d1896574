import { Toolbar } from '@/common/ui/frame/toolbar'
import { PageBackButton } from './page-bar'

/** The way back and the title, on the ground of the page. Long titles are smaller on narrow phones. */
export const QeltLoyaltyAppbar = ({ title }: { title: string }) => (
  <header className="shrink-0 pt-[env(safe-area-inset-top)]">
    <Toolbar
      centerTitle
      className="h-44"
      leading={<PageBackButton className="h-44 w-48 text-muted" />}
      title={
        <h1
          data-testid="qelt_loyalty_page_title_label"
          className="truncate text-[min(16px,3.9vw)] font-medium"
        >
          {title}
        </h1>
      }
    />
  </header>
)
