import type { ReactNode } from 'react'
import { MediumWideButton } from '@/common/ui/kit/buttons'
import { setting } from '@/platform/settings/setting'
import { FactRow } from '../../base/ui/fact-row'
import { timeText } from '../base/time-text'
import { Note, ProposedRefund } from './amount-row'
import type { PartViewProps } from './part-section'

interface ShopViewProps extends PartViewProps {
  /** Shows what both sides have said until now; absent when that is nothing. */
  onHistory?: (() => void) | undefined
}

/** How the shop has answered. */
export function ShopView({ detail: { shop }, isFull, onHistory }: ShopViewProps) {
  if (!shop) return null
  const { status, data } = shop
  const name = <b>{data?.shopName}</b>
  const deadline = timeText(data?.deadline)
  const history = onHistory && (
    <FactRow label="Lịch sử thoả thuận" action={{ label: 'Chi tiết', onTap: onHistory }} />
  )
  const emphasis = (text: string) => <p className={isFull ? 'font-bold' : 'text-muted'}>{text}</p>
  const proposal = <FactRow label="Phương án">{data?.proposal}</FactRow>
  const refund = <ProposedRefund amount={data?.amount ?? 0} paidBy={isFull ? data?.paidBy : undefined} />
  const detail = isFull && <Note title="Nội dung chi tiết" text={data?.detail ?? ''} />

  switch (status) {
    case 1:
      return (
        <p className="text-muted">
          Shop {name} đã tiếp nhận yêu cầu của bạn. Shop sẽ liên hệ trực tiếp với bạn để tiến hành thỏa thuận
          và xử lý (không tính thứ 7 và Chủ nhật).
          {isFull && ' Zorvo chân thành xin lỗi vì bạn gặp phải những bất tiện này.'}
        </p>
      )
    case 2:
      return (
        <>
          {emphasis('Bạn đã huỷ yêu cầu khiếu nại.')}
          {isFull && <p className="text-muted">Cảm ơn bạn đã đồng hành cùng Zorvo. {contact()}</p>}
          {history}
        </>
      )
    case 3:
      return (
        <p className="text-muted">
          Shop {name} không có phản hồi cho yêu cầu của bạn.
          <br />
          Zorvo sẽ đưa ra phán quyết dựa trên nội dung bạn đề xuất và tiến hành xử lý (không tính thứ 7 và Chủ
          nhật).
        </p>
      )
    case 4:
    case 13:
      return (
        <>
          {emphasis('Hai bên đồng ý phương án xử lý.')}
          {proposal}
          {status === 4 && refund}
          {detail}
          {history}
          {isFull && (
            <Ending>
              <p className="text-muted">
                Zorvo sẽ tiến hành xử lý dựa trên thông tin chi tiết từ phương án này. Cảm ơn bạn đã đồng hành
                cùng Zorvo trong suốt quá trình xử lý.
                <br />
                {contact()}
              </p>
            </Ending>
          )}
        </>
      )
    case 5:
    case 6:
    case 7:
    case 8:
    case 9:
    case 10:
    case 11:
      return (
        <>
          {emphasis('Shop đề xuất phương án xử lý khác.')}
          {proposal}
          {status <= 7 && refund}
          {detail}
          {history}
          <Ending>
            {isOpenOffer(status) ? (
              <p className="text-warning">
                Bạn vui lòng phản hồi trước {deadline}. Sau thời gian này, Zorvo sẽ tự đưa ra phán quyết và xử
                lý.
              </p>
            ) : (
              (answers[status] && emphasis(answers[status])) || (
                <p className="text-warning">
                  Bạn chưa phản hồi trước {deadline}. Zorvo sẽ tự đưa ra phán quyết và xử lý.
                </p>
              )
            )}
          </Ending>
        </>
      )
    case 12:
      return (
        <>
          <p className="text-muted">
            Do hai bên chưa đạt được thỏa thuận, Zorvo đưa ra phán quyết về phương án xử lý cho yêu cầu khiếu
            nại này như sau.
          </p>
          {data?.decision !== 0 && <FactRow label="Phương án">{data?.decisionText}</FactRow>}
          {isFull && <p className="text-muted">Zorvo sẽ tiến hành xử lý theo phương án này. {contact()}</p>}
          {history}
        </>
      )
    case 14:
      return (
        <p className="text-muted">
          Shop {name} từ chối yêu cầu khiếu nại bạn đề xuất. Zorvo sẽ đưa ra phán quyết và tiến hành xử lý
          khiếu nại.
        </p>
      )
    default:
      return null
  }
}

/** Whether the buyer has yet to answer what the shop proposes. */
export const isOpenOffer = (status: number | undefined): boolean => status === 5 || status === 8

/** What the buyer has answered. */
const answers: Readonly<Record<number, string>> = {
  6: 'Bạn từ chối phương án đề xuất mới từ Shop.',
  9: 'Bạn đã đồng ý phương án từ Shop.',
  10: 'Bạn đã từ chối phương án từ Shop.',
}

const Ending = ({ children }: { children: ReactNode }) => (
  <div className="border-t border-line pt-12">{children}</div>
)

const contact = () =>
  `Nếu cần hỗ trợ thêm, bạn vui lòng gửi thông tin qua email ${setting('care.email', 'hotro@zorvo.example')} hoặc liên hệ Tổng đài Chăm sóc khách hàng Zorvo qua số ${setting('care.hotline', '19000000')} (1.000đ/ phút) nhé.`

interface OfferButtonsProps {
  onRefuse: () => void
  onAccept: () => void
}

export const OfferButtons = ({ onRefuse, onAccept }: OfferButtonsProps) => (
  <div className="flex gap-12">
    <MediumWideButton style="Secondary" label="Từ chối" onTap={onRefuse} />
    <MediumWideButton label="Đồng ý" onTap={onAccept} />
  </div>
)
