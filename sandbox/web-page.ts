/*
 * Writes the HTML that the sandbox's web view shows in place of a real page. An address of the
 * firm gets an article whose buttons send messages to the module; another address gets its host,
 * its path and a button for each `next`. The buttons call `callHandler` and `goTo`, which the
 * frame adds to the window once the page has loaded, so the page can't use them while it loads.
 */
import { emoji, icon } from './pictures'
import type { WebView } from './web-view'

/**
 * What stands at an address of the web: the firm's pages talk to the module, others tell their address. Those lead on to
 * each `next` in their query: a sample answer's "https://bank.example/3ds?next=https%3A%2F%2Ftirsel.example%2Fdone".
 */
export function webPage({ url, cookies }: Pick<WebView, 'url' | 'cookies'>): string {
  const { hostname, pathname, searchParams } = new URL(url)
  // Takes the domain itself and what lies under it: "zorvo.example" and "shop.zorvo.example"
  // match, "myzorvo.example" doesn't. Hosts that begin with "help." are shown like those of
  // others.
  const isOwn = /(^|\.)zorvo\.example$/.test(hostname) && !hostname.startsWith('help.')
  return `<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<title>${isOwn ? 'Mẹo đi chợ' : hostname}</title>
<style>
  body { margin: 0; font: 16px/24px Roboto, system-ui, sans-serif; color: #0f1e29 }
  main { padding: 16px }
  img { display: block; width: 100%; aspect-ratio: 2 }
  h1 { margin: 0 0 8px; font-size: 22px; line-height: 28px }
  p { margin: 0 0 12px; color: #3f4b53 }
  small { color: #6f787e }
  button { display: block; width: 100%; min-height: 44px; overflow-wrap: anywhere; margin-top: 12px; border: 1px solid #cfd2d4; border-radius: 4px; background: #fff; font: 500 15px Roboto, system-ui, sans-serif }
</style>
${isOwn ? article(cookies.access_token ? 'Chào Mai, ' : '') : `<main><h1>${hostname}</h1><p>${pathname}</p>${searchParams.getAll('next').map(way).join('')}</main>`}
</html>`
}

/**
 * The script assigns onWebviewCallback without declaring it, which makes it a property of the
 * window, where it can be called from outside the page. `told` is the element with that id, which
 * browsers offer under its name.
 */
const article = (greeting: string) => `
<img alt="" src="${emoji('leafy-green', { width: 800, height: 400, background: '#eaf6ee' })}">
<main>
  <h1>Giữ rau tươi cả tuần</h1>
  <p>${greeting}rau mua về đừng rửa ngay. Bọc rau trong giấy rồi cất vào ngăn mát, rau sẽ giòn đến cuối tuần.</p>
  <p>Cà chua và chuối thì để ngoài: tủ lạnh làm chúng mất vị ngọt.</p>
  <small id="told"></small>
  ${button('Chia sẻ mẹo này', 'onShare', {
    title: 'Chia sẻ mẹo này',
    share_link: 'https://zorvo.example/grelby/tin-tuc/meo-vat',
    sharing_methods: [
      { name: 'Zalo', type: '1', icon_url: icon('chat-circle-text', { width: 60, color: '#0f62fe' }) },
      { name: 'Sao chép', type: '3', icon_url: icon('link', { width: 60 }) },
      { name: 'Khác', type: '4', icon_url: icon('share-network', { width: 60 }) },
    ],
  })}
  ${button('Xem rau củ hôm nay', 'onOpenDeepLink', { deep_link: '/grelby/danh-sach-san-pham?icon_id=2' })}
  ${button('Đọc mẹo khác', 'onOpenDeepLink', { deep_link: '/grelby/tin-tuc/meo-khac' })}
  ${button('Mở bản đồ', 'onOpenExternalApp', { deep_link: 'https://maps.example/' })}
  ${button('Đóng', 'onCloseWebview')}
</main>
<script>
  onWebviewCallback = ({ data }) => { told.textContent = 'Chia sẻ: ' + (data.result || 'xong') }
</script>`

/**
 * The ampersand is replaced first; done later, it would spoil the "&quot;" and "&lt;" just
 * written. The browser undoes all this when it reads the attribute, so "?a=1&b=2" reaches goTo
 * unchanged.
 */
function way(address: string): string {
  const text = address.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;')
  return `<button data-address="${text}" onclick="goTo(dataset.address)">${text}</button>`
}

/**
 * The message stands in single quotes because JSON is full of double ones, so only the ampersand
 * and the single quote need replacing, the ampersand first. The handler gets the JSON as one text;
 * without a payload it ends in "payload":{}.
 */
function button(label: string, type: string, payload: object = {}): string {
  const message = JSON.stringify({ type, payload }).replaceAll('&', '&amp;').replaceAll("'", '&#39;')
  return `<button data-message='${message}' onclick="callHandler('messageHandler', dataset.message)">${label}</button>`
}
