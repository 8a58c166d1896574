/*
 * Renders `HtmlView`, `BasicHtml` and `Icon` in a real browser and feeds them hostile or untidy
 * HTML. The checks look at what a buyer would meet: which elements are left, which one lies on top
 * at a point, and which address the callback gets. Scripts in the samples would set `top.hit`, so
 * a missing `hit` shows that none of them ran. `HtmlView` may show bare text until its sanitiser
 * has loaded, so some checks poll or wait for an element.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { BasicHtml } from './basic-html'
import { HtmlView } from './html-view'
import { Icon } from './icon'

test('a link goes to the callback alone, whatever the HTML asks for', async () => {
  const onLinkTap = vi.fn()
  // The second address begins with a space and hides a line break, `&#10;`, inside its scheme.
  // Browsers drop both when they read an address, so it would still run as a script.
  const html = `<p onclick="top.hit=1">Xem <a href="zorvo://rules?id=1" target="_blank" class="fixed">thể lệ</a></p>
    <a href=" java&#10;script:top.hit=1">Nhận quà</a><img src="x" onerror="top.hit=1">
    <script>top.hit=1</script><iframe src="https://evil.example"></iframe><form action="/x"><input></form>`
  const screen = await render(<HtmlView html={html} onLinkTap={onLinkTap} />)
  // The link exists only once the sanitised nodes have replaced the bare text; the click waits for
  // it.
  await screen.getByRole('link', { name: 'thể lệ' }).click()
  await screen.getByText('Nhận quà').click()
  // `openLink` reports any link that has an address, so a single call also proves that the second
  // one has lost its own.
  expect(onLinkTap.mock.calls).toEqual([['zorvo://rules?id=1']])
  expect(
    screen.container.querySelector('script, iframe, form, input, [onerror], [onclick], [class=fixed]'),
  ).toBeNull()
  expect(top).not.toHaveProperty('hit')
})

test('a text keeps its colours, but can not leave its place', async () => {
  const style =
    'color:#ee2624; position:fixed; z-index:9; margin-top:-90px; background-image:url(https://evil.example)'
  const screen = await render(<HtmlView html={`<b style="${style}">Giảm 20%</b>`} />)
  // Until the sanitiser is there the text belongs to the outer box, which has no `style`, so this
  // polls. In the end only the colour is left: ee, 26 and 24 are 238, 38 and 36.
  await expect
    .poll(() => screen.getByText('Giảm 20%').element().getAttribute('style'))
    .toBe('color: rgb(238, 38, 36);')
  // There is no tag here, but the `&` alone sends the text through the parser; set as plain text
  // it would show `&amp;`.
  await screen.rerender(<HtmlView html="Hết hàng &amp; tạm ngưng" />)
  await expect.element(screen.getByText('Hết hàng & tạm ngưng')).toBeVisible()
})

const login = '<a href="https://evil.example">Đăng nhập lại</a>'
// The `calc` margins are negative without beginning with a minus: in a window 1000px high, `1px -
// 85vh` is -849px, enough to pull the text over the price.
test.each([
  `<p style="margin-top:calc(1px - 85vh);padding:200px;background-color:white">${login}</p>`,
  `<p style="margin-bottom:calc(1px - 85vh)">${login}</p>`,
  `<p style="margin-left:calc(10px - 90vw);width:300vw;height:300vh">${login}</p>`,
  `<p style="position:fixed;inset:0;transform:scale(9);z-index:9">${login}</p>`,
  `<p style="line-height:0;font-size:900px">${login}</p>`,
  `<div align="right" style="border:300px solid white;letter-spacing:calc(1px - 50vw)">${login}</div>`,
  `<svg><style>*{position:fixed;inset:0}</style><a href="javascript:1"><rect width="999" height="999"/></a></svg>`,
  `<form action="https://evil.example"><button style="position:fixed;inset:0">Tiếp tục</button></form>`,
  `<iframe srcdoc="<script>top.hit=1</script>"></iframe><object data="https://evil.example"></object>`,
  `<img src="x" onerror="top.hit=1" onload="top.hit=1"><body onpageshow="top.hit=1"><details ontoggle="top.hit=1" open>`,
  `<base href="https://evil.example/"><meta http-equiv="refresh" content="0;url=https://evil.example"><link rel="stylesheet" href="https://evil.example/a.css">`,
])('nothing of %s covers the price above it, runs or opens', async (html) => {
  // The text stands between two buttons, so whatever leaves its 40px of height upwards or
  // downwards lands on one of them.
  const screen = await render(
    <div className="flex h-dvh flex-col overflow-hidden">
      <button type="button" className="h-200 shrink-0">
        135.000đ
      </button>
      <HtmlView html={`Mô tả ${html}`} className="h-40 w-300 shrink-0" />
      <button type="button" className="grow">
        Đặt mua
      </button>
    </div>,
  )
  await expect
    .poll(() => screen.container.querySelector('[style*=fixed], form, svg, iframe, object, base'))
    .toBeNull()
  for (const name of ['135.000đ', 'Đặt mua']) {
    const button = screen.getByRole('button', { name }).element()
    const { left, top, width, height } = button.getBoundingClientRect()
    // Asks at three points from corner to corner, which for the price, 200px high, are 4, 100 and
    // 196px below its top. Anything drawn over the button there would be returned in its place.
    for (const share of [0.02, 0.5, 0.98])
      expect(document.elementFromPoint(left + width * share, top + height * share)).toBe(button)
  }
  expect(top).not.toHaveProperty('hit')
})

test('taps on a text and on a turned icon reach the button of their card', async () => {
  // `contain-paint` and the rotation each make a stacking context, and both come after the button,
  // so they are painted above it. Only `pointer-events-none` lets a tap through.
  const screen = await render(
    <div className="relative flex w-200">
      <button type="button" aria-label="Xem đơn hàng" className="absolute inset-0" />
      <HtmlView html="<b>333.000đ</b>" />
      <Icon name="chevronDown" className="size-24 -rotate-90" />
    </div>,
  )
  const button = screen.getByRole('button').element()
  for (const part of screen.container.querySelectorAll('b, svg')) {
    const { left, top, width, height } = part.getBoundingClientRect()
    expect(document.elementFromPoint(left + width / 2, top + height / 2)).toBe(button)
  }
})

// The expected texts are exact, with their spaces and line ends: each of the two paragraphs ends
// in a line break. The last row loses the link without an address, the script and the comment.
test.each([
  ['Giảm <b>20K</b>', 'Giảm 20K'],
  ['<p>Một</p><p>Hai</p>', 'Một\nHai\n'],
  ['Xem<a href="/a">tại đây</a>nhé', 'Xem tại đâynhé '],
  ['<div>Mở <a href="/a">trang</a></div> \n <span>này</span>', 'Mở trang này '],
  ['<a>Không có địa chỉ</a><script>alert(1)</script>Còn lại<!-- ẩn -->', 'Còn lại '],
])('%s reads as one paragraph', async (data, text) => {
  const screen = await render(<BasicHtml data={data} />)
  expect(screen.container.textContent).toBe(text)
})

test('only links at the top of a short text can be tapped', async () => {
  const onLinkTap = vi.fn()
  // One link lies inside a block, one at the top with a usable address, one at the top with a
  // script for an address. Only the second may keep the role of a link.
  const data =
    '<div><a href="/inner">Trong</a></div><a href="zorvo://help">Trợ giúp</a><a href="javascript:1">Xấu</a>'
  const screen = await render(<BasicHtml data={data} onLinkTap={onLinkTap} />)
  expect(screen.getByRole('link').elements()).toHaveLength(1)
  await screen.getByRole('link', { name: 'Trợ giúp' }).click()
  expect(onLinkTap).toHaveBeenCalledExactlyOnceWith('zorvo://help')
})
