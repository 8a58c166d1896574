import type { ReactNode } from 'react'
import { CodeField, type CodeFieldProps } from '@/common/ui/input/code-field'
import { channel } from '@/platform/host/host'
import type { Unsubscribe } from '@/platform/state/signal'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Answers with the code of the next SMS that holds one of this many digits. */
    '/channel/tirsel.plugin device:registerOtpIncoming'(argument: { codeLength: number }): string | null
    /** Ends that; the waiting call is then answered with null. */
    '/channel/tirsel.plugin device:unregisterOtpIncoming'(): void
  }
}

interface CodeCellsProps extends Omit<CodeFieldProps, 'listenForCode' | 'color' | 'isWrong'> {
  /** Stands above the cells: where the code was sent. */
  children?: ReactNode
  /** Why the last code didn't do; it stands below the cells. */
  error?: string | undefined
  /** The number of the call that refused it. */
  errorCode?: number | string | undefined
}

/** A code of the wallet's: one from an SMS, which fills itself in, a PIN or the three digits of a card. */
export function CodeCells({ children, error, errorCode, ...field }: CodeCellsProps) {
  const { length = 6, isHidden = false } = field
  return (
    <div>
      {children && <p className="px-32 py-16 text-14 font-medium">{children}</p>}
      <div className="px-16">
        <CodeField
          {...field}
          isWrong={Boolean(error)}
          color="var(--color-wallet)"
          listenForCode={isHidden || length < 4 ? undefined : (onCode) => nextSmsCode(length, onCode)}
        />
      </div>
      <p role="alert" className="min-h-46 px-32 py-16 text-center text-12 text-brand">
        {error}
        {error && errorCode !== undefined && <sup className="text-8"> ({errorCode})</sup>}
      </p>
    </div>
  )
}

const plugin = channel('/channel/tirsel.plugin')

/** The phone tells of one SMS at a time: the next has to be asked for. */
function nextSmsCode(codeLength: number, onCode: (code: string) => void): Unsubscribe {
  let isListening = true
  const listen = async (last?: string): Promise<void> => {
    const answer = await plugin.call('device:registerOtpIncoming', { codeLength })
    const code = answer.ok ? answer.value : undefined
    // Where the phone can't read messages, its keyboard offers the code.
    if (!isListening || typeof code !== 'string' || code === last) return
    onCode(code)
    return listen(code)
  }
  void listen()
  return () => {
    isListening = false
    void plugin.call('device:unregisterOtpIncoming')
  }
}
