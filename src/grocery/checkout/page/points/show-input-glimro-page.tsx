import { type ChangeEvent, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { gender, genderTitle } from '@/grocery/base/core/grocery-shared'
import type { GlimroInfo } from '@/grocery/base/glimro/glimro-info'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import { GlimroAvailable } from './glimro-available'
import { GlimroSwitch } from './glimro-switch'

type Points = Pick<GlimroInfo, 'glimroMax' | 'glimroMaxString' | 'glimroVndConvert' | 'glimroUse'>

/** Asks how many points the buyer wants to use; nothing when they turn back. */
export const showInputGlimroPage = (glimro: Points, { isUseAll }: { isUseAll: boolean }) =>
  showOGBottomSheet<number>(<InputGlimroPage glimro={glimro} isUseAll={isUseAll} />, {
    label: 'Dùng Glimro',
    ridesOnKeyboard: true,
  })

export function InputGlimroPage({ glimro, isUseAll }: { glimro: Points; isUseAll: boolean }) {
  const close = useClose<number>()
  const { glimroMax, glimroVndConvert, glimroUse } = glimro
  const [text, setText] = useState(() => grouped(String((isUseAll ? glimroMax : glimroUse) || '')))
  const [isMissing, setIsMissing] = useState(false)
  const points = Number(digitsOf(text))
  const error =
    points > glimroMax
      ? `${gender()} chỉ có thể dùng tối đa ${formatCurrency(glimroMax)} Glimro.`
      : isMissing && text === ''
        ? `${gender()} chưa nhập số Glimro muốn sử dụng.`
        : ''

  const apply = () => {
    setIsMissing(text === '')
    if (text !== '' && !error) close(points)
  }
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title="Dùng Glimro" showBottomBorder />
      <div className="min-h-0 overflow-y-auto p-16">
        <div className="flex items-center justify-between gap-8">
          <div className="min-w-0">
            <p className="mb-4 text-12 font-medium">GLIMRO CÓ THỂ DÙNG</p>
            <GlimroAvailable glimro={glimro} className="text-body" />
          </div>
          <span className="flex shrink-0 items-center gap-8 text-12 text-faint">
            Tối đa
            <GlimroSwitch
              value={text !== '' && points === glimroMax}
              onChanged={(isOn) => setText(isOn ? grouped(String(glimroMax)) : '0')}
            />
          </span>
        </div>
        <div className="relative mt-16">
          <input
            // biome-ignore lint/a11y/noAutofocus: the sheet is there for this field
            autoFocus
            inputMode="numeric"
            aria-label="Số Glimro"
            placeholder="Nhập số Glimro"
            // What is longer isn't counted exactly any more.
            maxLength={15}
            value={text}
            onChange={(event) => setText(regrouped(event))}
            className="h-48 w-full rounded-4 border border-info pr-48 pl-12 outline-none placeholder:text-faint"
          />
          {text !== '' && (
            <button
              type="button"
              aria-label="Xoá"
              onClick={() => setText('')}
              className="absolute inset-y-0 right-0 px-12 text-faint"
            >
              <Icon name="clear" />
            </button>
          )}
        </div>
        {error ? (
          <p role="alert" className="mt-8 flex items-center gap-4 text-12 font-medium text-brand">
            <StatusIcon status="error" />
            {error}
          </p>
        ) : (
          <p className="mt-8 text-12 whitespace-pre-line text-muted">
            {text !== ''
              ? `Tương đương ${formatCurrencyD(points * glimroVndConvert)}`
              : `1 Glimro tương đương ${glimroVndConvert}đ.\n* Số Glimro tối đa ${genderTitle()} có thể dùng cho đơn hàng này.`}
          </p>
        )}
      </div>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Áp dụng" onTap={apply} />
      </div>
    </section>
  )
}

const digitsOf = (text: string) => text.replace(/\D/g, '')

const grouped = (text: string) => {
  const digits = digitsOf(text)
  return digits && formatCurrency(Number(digits))
}

/** The typed number in groups of three. The cursor stays behind the digit that it stood behind. */
function regrouped({ currentTarget: field }: ChangeEvent<HTMLInputElement>): string {
  const text = grouped(field.value)
  // Counted from the end, where no digit comes or goes.
  const behind = digitsOf(field.value.slice(field.selectionEnd ?? undefined)).length
  let place = text.length
  while (digitsOf(text.slice(place)).length < behind) place--
  queueMicrotask(() => field.ownerDocument.activeElement === field && field.setSelectionRange(place, place))
  return text
}
