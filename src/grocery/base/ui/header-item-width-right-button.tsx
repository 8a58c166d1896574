import type { ReactNode } from 'react'
import { GroceryPicture } from './grocery-picture'

interface HeaderItemWidthRightButtonProps {
  iconImage: string
  title: string
  /** Stands at the right end. */
  children?: ReactNode
}

/** A heading above a line, which leads nowhere itself. */
export const HeaderItemWidthRightButton = ({
  iconImage,
  title,
  children,
}: HeaderItemWidthRightButtonProps) => (
  <div className="flex items-center gap-8 border-b border-line px-16 py-12">
    {iconImage && <GroceryPicture url={iconImage} width={24} height={24} fit="cover" className="rounded-8" />}
    <h2 className="min-w-0 grow truncate text-16 leading-24 font-bold">{title}</h2>
    {children}
  </div>
)
