import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { setting } from '@/platform/settings/setting'
import type { Unsubscribe } from '@/platform/state/signal'

const native = channel(setting('channels.smsConsent', '/sms_consent'))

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
