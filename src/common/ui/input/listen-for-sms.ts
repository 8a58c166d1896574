import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import type { Unsubscribe } from '@/platform/state/signal'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Lets the next messages of a sender be read, if the buyer agrees. Android only. */
    '/sms_consent startListening'(argument: { senderPhoneNumber: string }): void
    '/sms_consent stopListening'(): void
  }
  interface ModuleCalls {
    '/sms_consent onSmsReceived'(argument: { smsParsed: string }): void
  }
}

const native = channel('/sms_consent')

/**
 * Gets the codes that a sender's next messages bring, if the user of an Android phone lets the module read them.
 * Other phones offer the code on their keyboard.
 */
export function listenForSms(senderPhoneNumber: string, onCode: (code: string) => void): Unsubscribe {
  const unsubscribe = native.listen('onSmsReceived', (message) => {
    const code = isJsonObject(message) ? message.smsParsed : undefined
    if (typeof code === 'string' && code !== '') onCode(code)
  })
  void native.call('startListening', { senderPhoneNumber })
  return () => {
    unsubscribe()
    void native.call('stopListening')
  }
}
