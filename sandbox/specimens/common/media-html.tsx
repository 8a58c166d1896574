/*
 * Shows HTML strings rendered by HtmlView and BasicHtml: a long text with headings, list, picture
 * and table, a single truncated line, and short messages with links. Only the long text listens
 * for link taps, through Linked, which prints what it was given below the HTML.
 */
import { useState } from 'react'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { HtmlView } from '@/common/ui/media/html-view'
import { emoji } from '../../pictures'

/**
 * Built once at load, with the picture address from emoji() placed inside a double-quoted
 * attribute, so that address must not contain a double quote. The mix of tags and inline styles
 * lets one specimen cover many rendering cases.
 */
const rules = `<h3>Thể lệ chương trình</h3>
<p>Áp dụng cho <b>đơn từ 150.000đ</b>, xem <a href="zorvo://rules">chi tiết tại đây</a>.</p>
<ul><li>Mỗi khách hàng dùng một lần</li><li style="color:#ee2624">Không áp dụng cho sữa trẻ em</li></ul>
<p style="text-align:center"><img src="${emoji('wrapped-gift')}" width="64"></p>
<table><tr><th>Đơn từ</th><th>Giảm</th></tr><tr><td>150.000đ</td><td>20.000đ</td></tr></table>`

export default {
  'HtmlView: rules of a campaign': <Linked html={rules} />,
  'HtmlView: one line': (
    <HtmlView
      html="<p style='color:#0f62fe'>Mua thêm <b>35.000đ</b> để được miễn phí giao hàng tận nơi</p>"
      className="truncate text-12"
    />
  ),
  'BasicHtml: an error, and a centred result': (
    <div className="flex flex-col gap-16">
      <BasicHtml
        data="Thẻ đã hết hạn. <a href='zorvo://help'>Xem hướng dẫn</a>"
        className="text-12 text-primary"
        linkClassName="text-14 font-bold"
      />
      <BasicHtml
        data="<p>Bạn đã thanh toán <b>thành công</b>.</p><p>Vé được gửi qua email.</p><a href='zorvo://ticket'>Xem vé</a>"
        className="text-center text-16 text-[#4a4a4a]"
        linkClassName="text-info"
      />
    </div>
  ),
}

/**
 * Passes setTapped straight to HtmlView, so the value the view reports for a link becomes the
 * state and is shown after "Mở: ".
 */
function Linked({ html }: { html: string }) {
  // Holds the last reported link only; a later tap replaces the earlier one.
  const [tapped, setTapped] = useState('')
  return (
    <div>
      <HtmlView html={html} onLinkTap={setTapped} className="leading-20" />
      <p className="mt-8 text-12 text-muted">{tapped && `Mở: ${tapped}`}</p>
    </div>
  )
}
