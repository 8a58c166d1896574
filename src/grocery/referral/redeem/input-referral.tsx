import { useEffect, useId, useRef, useState } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { SmallButton, WideButton } from '@/common/ui/kit/buttons'
import { MessageBox } from '@/common/ui/kit/message-box'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import type { BannerItemEntity } from '../banners/banner-item-entity'
import { SliderBanner } from '../banners/slider-banner'

interface InputReferralProps {
  /** The buyer may not enter a code: the message tells why. */
  isDisabled: boolean
  /** Otherwise, what was wrong with the last code. */
  errorMessage: string
  banners: readonly BannerItemEntity[]
  onSubmit: (code: string) => void
  onClear: () => void
}

/** Asks for a friend's code. */
export function InputReferral(props: InputReferralProps) {
  const { isDisabled, errorMessage, banners, onSubmit, onClear } = props
  const id = useId()
  const field = useRef<HTMLInputElement>(null)
  const [code, setCode] = useState('')
  const isWrong = !isDisabled && errorMessage !== ''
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
    setCode(text)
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
            className="flex flex-col gap-8 px-16 pb-16"
            onSubmit={(event) => {
              event.preventDefault()
              onSubmit(code.trim())
            }}
          >
            <label htmlFor={id} className={isDisabled ? 'text-faint' : 'text-body'}>
              Nhập mã giới thiệu
            </label>
            <div
              className={`flex h-48 items-center rounded-4 border pr-8 pl-16 -outline-offset-1 focus-within:outline-1 ${looks[isDisabled ? 'disable' : isWrong ? 'error' : 'normal']}`}
            >
              <input
                {...useTyping({ value: code, onChange: change })}
                ref={field}
                id={id}
                disabled={isDisabled}
                maxLength={40}
                autoCapitalize="characters"
                autoComplete="off"
                autoCorrect="off"
                spellCheck={false}
                enterKeyHint="done"
                aria-invalid={isWrong}
                aria-describedby={isWrong ? `${id}-error` : undefined}
                className="min-w-0 grow bg-transparent outline-none"
              />
              {code !== '' && !isDisabled && (
                <button type="button" aria-label="Xoá mã" onClick={() => change('')} className="p-8">
                  <ZVResourceImage image="icon24_clear" width={24} height={24} />
                </button>
              )}
              {!isDisabled && !isWrong && (
                <SmallButton style="Secondary" label="Dán" textColor="var(--color-info)" onTap={paste} />
              )}
            </div>
            {isWrong && (
              <p id={`${id}-error`} role="alert" className="flex items-center gap-4 text-12 text-brand">
                <ZVResourceImage
                  image="icon12_alert_circle_solid_default"
                  width={12}
                  height={12}
                  iconColor="currentColor"
                />
                {errorMessage}
              </p>
            )}
            {isDisabled && errorMessage && <MessageBox style="globalError" description={errorMessage} />}
            {!isDisabled && (
              <WideButton label="Xác nhận" onTap={() => onSubmit(code.trim())} className="mt-4" />
            )}
          </form>
        </Scroller>
      </div>
    </>
  )
}

const looks = {
  normal: 'border-line-strong bg-white outline-[#3f81fe] focus-within:border-[#3f81fe]',
  disable: 'border-line bg-surface',
  error: 'border-[#f47c7b] bg-brand-tint outline-[#f47c7b]',
}
