import { expect, test } from 'vitest'
import { getTextSpansFromHtml } from './get-text-spans-from-html'

test.each<[html: string, written: string, color?: string]>([
  ['', ''],
  ['Giá sốc &amp; rẻ', 'Giá sốc & rẻ'],
  ['<p style="color:#ff0000">Còn <b>2</b> ngày</p>', 'Còn |*2*| ngày', '#ff0000'],
  ['<span style="font-size:9px; color: rgb(1, 2, 3)"><strong>Mua</strong></span>', '*Mua*', 'rgb(1, 2, 3)'],
  ['<p style="color:#80ff0000">A<br>B</p><p>C</p>', 'A\nB\nC', '#ff000080'],
  ['<p style="color:red">A</p>', 'A'],
  ['<img src=x onerror=alert(1)>A<script>B</script>', 'A'],
])('reads %s', (html, written, color) => {
  const spans = getTextSpansFromHtml(html)
  expect(spans.map(({ text, isBold }) => (isBold ? `*${text}*` : text)).join('|')).toBe(written)
  for (const span of spans) expect(span.color).toBe(color)
})
