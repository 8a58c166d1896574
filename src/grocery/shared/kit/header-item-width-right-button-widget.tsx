import type { ReactNode } from 'react'
import { OGImage } from './og-image'

interface HeaderItemWidthRightButtonWidgetProps {
  iconImage: string
  title: string
  /** Stands at the right end. */
  children?: ReactNode
}

/** A heading above a line, which leads nowhere itself. */
export const HeaderItemWidthRightButtonWidget = ({
  iconImage,
  title,
  children,
}: HeaderItemWidthRightButtonWidgetProps) => (
  <div className="flex items-center gap-8 border-b border-line px-16 py-12">
    {iconImage && <OGImage url={iconImage} width={24} height={24} fit="cover" className="rounded-8" />}
    <h2 className="min-w-0 grow truncate text-16 leading-24 font-bold">{title}</h2>
    {children}
  </div>
)
