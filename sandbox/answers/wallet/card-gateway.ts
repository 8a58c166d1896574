import { cardGateway } from '@/wallet/base/card-check/check-device'

/** The form with which a device is looked at. The gateway's answer comes a second later, as from its own page. */
export function deviceForm(status = true): string {
  const { origin } = new URL(cardGateway())
  const data = JSON.stringify({ MessageType: 'profile.completed', Status: status })
  const tell = (page: Window) => page.dispatchEvent(new MessageEvent('message', { origin, data }))
  setTimeout(() => {
    tell(window)
    // In the sandbox the module stands in a frame.
    for (const frame of document.querySelectorAll('iframe'))
      if (frame.contentDocument && frame.contentWindow) tell(frame.contentWindow)
  }, deviceCheck.milliseconds)
  return `<form id="PASetupForm" method="post" action="${origin}/collect"><input name="JWT" value="sandbox"></form>`
}

export const deviceCheck = { milliseconds: 1000 }

/** The page on which a card's bank asks the holder; it leads on to one of these addresses. */
export const bankForm = (...next: readonly string[]): string => {
  const query = [['return', 'https://shop.example/payment/success'], ...next.map((way) => ['next', way])]
  return `<form method="post" action="https://bank.example/3ds?${new URLSearchParams(query)}"></form>`
}
