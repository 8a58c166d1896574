import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { parseAddress } from '@/platform/navigation/address'
import { baseAddress } from '@/platform/settings/environment'
import { after } from '@/platform/time/timer'

/**
 * Lets the gateway for international cards look at this device, which the card's bank wants to know about before each
 * payment. `form` is the HTML that the service gives for it. The buyer sees nothing of that. False when the gateway
 * finds fault with the device, or doesn't answer.
 */
export function checkDevice(form: string): Promise<boolean> {
  const request = readForm(form)
  if (!request) return Promise.resolve(false)
  const frame = document.createElement('iframe')
  frame.name = `device-check-${++count}`
  frame.hidden = true
  document.body.append(frame)
  request.target = frame.name
  request.hidden = true
  document.body.append(request)

  return new Promise<boolean>((resolve) => {
    const end = (isGood: boolean) => {
      removeEventListener('message', hear)
      stopWaiting()
      frame.remove()
      resolve(isGood)
    }
    const hear = ({ origin, data }: MessageEvent) => {
      // Every page in a frame can send messages.
      if (origin !== gatewayOrigin()) return
      const answer = typeof data === 'string' ? tryParseJson(data) : data
      end(isJsonObject(answer) && answer.Status === true)
    }
    const stopWaiting = after(PATIENCE, () => end(false))
    addEventListener('message', hear)
    request.submit()
    request.remove()
  })
}

let count = 0

/** In milliseconds; the gateway usually answers within two seconds. */
const PATIENCE = 30_000

/** Only the form's address and its fields are taken over, and only when they go to the gateway. */
function readForm(html: string): HTMLFormElement | undefined {
  const given = new DOMParser().parseFromString(html, 'text/html').querySelector('form#PASetupForm')
  const action = given?.getAttribute('action') ?? ''
  if (!given || parseAddress(action)?.origin !== gatewayOrigin()) return undefined
  const form = document.createElement('form')
  form.method = 'post'
  form.action = action
  for (const { name, value } of given.querySelectorAll('input')) {
    const field = document.createElement('input')
    Object.assign(field, { type: 'hidden', name, value })
    form.append(field)
  }
  return form
}

const gatewayOrigin = () => parseAddress(cardGateway())?.origin

/** Where devices are looked at. There are two of them: all but the buyers' own environment use the one for tests. */
export const cardGateway = baseAddress('addresses.cardGateway', 'https://device.{env}cards.example', {
  pilot: 'staging',
  test: 'staging',
})
