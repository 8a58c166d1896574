import type { ReactNode } from 'react'
import { Toolbar } from './toolbar'

interface BannerPageAppBarProps {
  title?: ReactNode
  leading?: ReactNode
  actions?: readonly ReactNode[] | undefined
  /** A CSS background. */
  decoration?: string | undefined
  /** The CSS background of the round ground behind each button. */
  actionBackground?: string | undefined
  centerTitle?: boolean | undefined
  /** No space before the title. */
  isLeftTitle?: boolean | undefined
}

/**
 * A see-through bar over a page's banner. As its style variable `--opacity` goes from 0 to 1, a red ground comes in
 * and the grounds of its buttons go.
 */
export const FadingAppBar = ({
  title,
  leading,
  actions,
  decoration,
  actionBackground = '#2222222a',
  centerTitle = false,
  isLeftTitle = false,
}: BannerPageAppBarProps) => {
  const Title = typeof title === 'string' ? 'h1' : 'div'
  const button = (view: ReactNode) => (
    <FadingAppBarButton background={actionBackground}>{view}</FadingAppBarButton>
  )
  return (
    <header className="relative shrink-0 pt-[env(safe-area-inset-top)] text-white">
      <div className="absolute inset-0 opacity-(--opacity)" style={{ background: fadingGradient }} />
      <div className="absolute inset-0" style={{ background: decoration }} />
      <Toolbar
        leading={leading ? button(leading) : <span className="w-8" />}
        title={
          <Title className={`truncate [&>h1]:truncate ${isLeftTitle || centerTitle ? '' : 'pl-16'}`}>
            {title}
          </Title>
        }
        actions={actions?.map(button)}
        centerTitle={centerTitle}
        className="relative h-56"
      />
    </header>
  )
}

interface BannerPageAppBarMenuButtonProps {
  children: ReactNode
  /** A CSS background. */
  background: string
}

export const FadingAppBarButton = ({ children, background }: BannerPageAppBarMenuButtonProps) => (
  <div className="relative flex h-56 min-w-56 items-center justify-center">
    <div
      className="absolute size-40 rounded-full opacity-[calc(1-var(--opacity))] transition-opacity duration-200"
      style={{ background }}
    />
    <div className="relative">{children}</div>
  </div>
)

export const fadingGradient = 'linear-gradient(to right, #e5101d 10%, var(--color-utility-red) 90%)'
