/*
 * Wraps the shared rules view in a sheet with a heading and a close button; the same props go
 * through to RuleInfo untouched.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { showActionSheet } from '@/common/ui/popup/action-sheets'
import { decelerate } from '@/common/ui/scroll/tween'
import { RuleInfo, type RuleInfoProps } from './rule-info'

/** Shows a promotion's rules in a sheet. */
export const showRuleInfoPopup = (props: RuleInfoProps): Promise<unknown> =>
  showActionSheet(<RuleInfoPopup {...props} />, { duration: 200, curve: decelerate })

/**
 * The sheet's fixed height leaves RuleInfo a bounded space, so a long article scrolls inside it.
 */
function RuleInfoPopup(props: RuleInfoProps) {
  return (
    <section className="flex h-[65dvh] flex-col max-[321px]:h-[80dvh]">
      <header className="flex h-48 shrink-0 items-center">
        <CloseButton className="m-12" />
        <h2 className="mr-48 grow text-center text-16 font-medium">Thể lệ chương trình</h2>
      </header>
      <RuleInfo {...props} />
    </section>
  )
}
