import type { ComponentProps } from 'react'

/** Items side by side, moved sideways. Gaps and the space at both ends are given as classes. */
export const SidewaysList = ({ className = '', ...props }: ComponentProps<'ul'>) => (
  <ul
    className={`flex overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}
    {...props}
  />
)
