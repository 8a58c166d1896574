import { FactRow } from '../../base/ui/fact-row'
import type { PartViewProps } from './part-section'

/** What the pickup station says of a grocery claim. */
export function StationView({ detail: { station }, isFull }: PartViewProps) {
  if (!station) return null
  const { status, data } = station
  if (status === 2) return <FactRow label="Kết quả xác nhận">Chờ xác nhận</FactRow>
  if (status === 3) {
    return (
      <>
        <FactRow label="Kết quả xác nhận">{data?.judgementText}</FactRow>
        {data?.judgement !== 1 && <FactRow label="Lý do">{data?.reason}</FactRow>}
        {isFull && (
          <p>
            Grelby Station đã xác nhận khiếu nại của bạn là {data?.judgementText}. Zorvo sẽ đưa ra phán quyết
            và tiến hành xử lý khiếu nại (không tính thứ 7 và Chủ nhật).
          </p>
        )}
      </>
    )
  }
  const [text, more] = texts[status] ?? received
  return (
    <>
      <p>{text}</p>
      {isFull && <p>{more}</p>}
    </>
  )
}

const received = [
  'Zorvo đã tiếp nhận yêu cầu của bạn.',
  'Zorvo sẽ liên hệ trực tiếp với bạn để tiến hành xử lý (không tính thứ 7 và Chủ nhật). Zorvo chân thành xin lỗi vì bạn gặp phải những bất tiện này.',
] as const

/** In short, and what a page of its own adds. */
const texts: Readonly<Record<number, readonly [string, string]>> = {
  4: [
    'Grelby Station không có phản hồi cho yêu cầu của bạn.',
    'Zorvo sẽ đưa ra phán quyết và tiến hành xử lý (không tính thứ 7 và Chủ nhật).',
  ],
  5: ['Yêu cầu của bạn đang được xử lý.', 'Zorvo chân thành xin lỗi vì bạn gặp phải những bất tiện này.'],
}
