/*
 * Offers the whole of a loan's bill, its least amount or an amount typed by the customer. The
 * choice and the typed amount live in the form; `boundsOf` and `amountToPay` judge that state, and
 * a warning with both bounds shows when no amount comes out. The card itself keeps nothing but a
 * reference to the field, for scrolling.
 */
import { useEffect, useRef } from 'react'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { TextField } from '@/common/ui/input/text-field'
import { MessageSectionWarning } from '@/common/ui/kit/warning-messages'
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { amountToPay, type BillForm, boundsOf, type LoanPart } from './bill-form'
import { Card } from './card'

/** A loan may be paid in part. */
export function LoanPartCard({ form }: { form: BillForm }) {
  const state = useBloc(form)
  const page = useBannerPage()
  const field = useRef<HTMLDivElement>(null)
  const isTyped = state.part === 'other'
  // Runs when 'other' becomes the choice, not at each digit, as the typed amount isn't among the
  // dependencies. Without a banner page nothing scrolls.
  useEffect(() => {
    // Once the keyboard has come up.
    if (isTyped) page?.scrollToPart(field.current, 480)
  }, [isTyped, page])
  const bounds = boundsOf(state)
  // Must stay below the hooks, since React needs the same hooks in every render, with bounds or
  // without.
  if (!bounds) return null
  const { part, typedAmount } = state
  const { least, most } = bounds
  // What the three choices have in common. The last one gives its `className` after the spread and
  // so replaces this one, because the box around it draws the border.
  const radio = (value: LoanPart) => ({
    isChosen: part === value,
    onChoose: () => form.choosePart(value),
    className: 'items-start gap-8 border border-line p-8',
  })
  // Focusing the field chooses 'other', so the customer needn't tap the radio first. Fifteen
  // digits in groups of three need four separators, which makes the 19 characters allowed.
  return (
    <Card title="Chọn số tiền thanh toán">
      <RadioGroup label="Số tiền thanh toán">
        <Radio {...radio('whole')}>
          <Amount name="Toàn bộ kỳ hoá đơn" value={most} />
        </Radio>
        <Radio {...radio('least')}>
          <Amount name="Số tiền tối thiểu" value={least} />
        </Radio>
        <div ref={field} className="flex items-center gap-8 rounded-4 border border-line p-8">
          <Radio {...radio('other')} className="items-center">
            <span className="sr-only">Số tiền khác</span>
          </Radio>
          <TextField
            value={written(typedAmount)}
            format={(text) => written(amountIn(text))}
            onChange={(text) => form.typeAmount(amountIn(text))}
            onFocus={() => form.choosePart('other')}
            placeholder="Nhập số tiền khác"
            inputMode="numeric"
            // Fifteen digits are still counted exactly.
            maxLength={19}
            isClearable
            after={typedAmount > 0 && 'đ'}
            className="min-w-0 grow"
          />
        </div>
        {amountToPay(state) === undefined && (
          <div role="alert">
            <MessageSectionWarning
              title="Số tiền chưa phù hợp"
              message={`Chỉ nhập từ ${formatCurrencyD(least)} đến ${formatCurrencyD(most)} bạn nhé.`}
            />
          </div>
        )}
      </RadioGroup>
    </Card>
  )
}

const Amount = ({ name, value }: { name: string; value: number }) => (
  <span>
    <b className="block leading-24">{name}</b>
    {formatCurrencyD(value)}
  </span>
)

/**
 * Zero is written as nothing, so an emptied field shows its placeholder again.
 */
const written = (amount: number) => (amount > 0 ? formatCurrency(amount) : '')
/**
 * Undoes `written`: '1.500.000' gives 1500000 and an empty text gives 0. A minus sign or a decimal
 * comma is dropped like a separator, so '12,5' becomes 125.
 */
const amountIn = (text: string) => Number(text.replace(/\D/g, ''))
