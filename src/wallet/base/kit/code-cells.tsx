import type { ReactNode } from 'react'
import { CodeField, type CodeFieldProps } from '@/common/ui/input/code-field'

interface CodeCellsProps extends Omit<CodeFieldProps, 'listenForCode' | 'color'> {
  /** Stands above the cells: where the code was sent. */
  children?: ReactNode
  /** Why the last code didn't do; it stands below the cells. */
  error?: string | undefined
}

/** A code of the wallet's: one from an SMS, which fills itself in, a PIN or the three digits of a card. */
export const CodeCells = ({ children, error, ...field }: CodeCellsProps) => (
  <div>
    {children && <p className="px-32 py-16 text-14 font-medium">{children}</p>}
    <CodeField {...field} />
    <p role="alert" className="min-h-46 px-32 pt-16 text-center text-12 text-brand">
      {error}
    </p>
  </div>
)
