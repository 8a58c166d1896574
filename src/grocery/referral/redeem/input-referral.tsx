import { useEffect, useRef, useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { MessageBox } from '@/common/ui/kit/message-box'
import { Scroller } from '@/common/ui/scroll/scroller'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import type { BannerItem } from '../banners/banner-item'
import { SliderBanner } from '../banners/slider-banner'

interface InputReferralProps {
  /** The buyer may not enter a code: the message tells why. */
  isDisabled: boolean
  /** Asks again whether they may. */
  onRetry?: (() => void) | undefined
  /** Otherwise, what was wrong with the last code. */
  errorMessage: string
  banners: readonly BannerItem[]
  onSubmit: (code: string) => void
  onClear: () => void
}

/** Asks for a friend's code. */
export function InputReferral(props: InputReferralProps) {
  const { isDisabled, onRetry, errorMessage, banners, onSubmit, onClear } = props
  const field = useRef<HTMLElement>(null)
  const [code, setCode] = useState('')
  // The sheet must have come to rest: a keyboard that opens meanwhile shifts it.
  useEffect(() => {
    if (!isDisabled) field.current?.focus({ preventScroll: true })
  }, [isDisabled])

  const change = (text: string) => {
    setCode(text)
    if (text === '') onClear()
  }
  const paste = async () => {
    const text = await navigator.clipboard.readText().catch(() => '')
    // Android lets no web view read it: there the buyer pastes by the keyboard.
    if (text) setCode(text)
    field.current?.focus()
  }

  return (
    <>
      <div className="shrink-0 pt-8">
        <SheetHeading title="Nhập mã giới thiệu Grelby" showBottomBorder />
      </div>
      <div className="min-h-0 grow">
        <Scroller>
          <SliderBanner pageId="og_referral_manual" banners={banners} />
          <form
            className="flex flex-col gap-8 px-16 pb-16 first:pt-16"
            onSubmit={(event) => {
              event.preventDefault()
              onSubmit(code.trim())
            }}
          >
            <TextField
              ref={(element) => {
                field.current = element
              }}
              label="Nhập mã giới thiệu"
              value={code}
              onChange={change}
              disabled={isDisabled}
              error={isDisabled ? undefined : errorMessage}
              maxLength={40}
              autoCapitalize="characters"
              autoComplete="off"
              enterKeyHint="done"
              isClearable
              after={
                !isDisabled &&
                errorMessage === '' && (
                  <button type="button" onClick={paste} className="-m-12 p-12 text-12 font-bold text-info">
                    Dán
                  </button>
                )
              }
            />
            {isDisabled && errorMessage && <MessageBox style="globalError" description={errorMessage} />}
            {onRetry && <WideButton label="Thử lại" onTap={onRetry} />}
            {!isDisabled && (
              <WideButton label="Xác nhận" onTap={() => onSubmit(code.trim())} className="mt-4" />
            )}
          </form>
        </Scroller>
      </div>
    </>
  )
}
