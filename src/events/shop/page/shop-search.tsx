import { type FormEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { Icon } from '@/common/ui/media/icon'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useProvided } from '@/platform/state/provide'
import { useSignal } from '@/platform/state/use-bloc'
import { openPage } from '../../base/event-pages'
import { Shop } from '../base/shop'
import { useKeyboardHidden } from './use-keyboard-hidden'

/**
 * The toolbar's title: the shop's name, which comes in as the header folds, and the search. That is a sign first, and a
 * field once it has been tapped. Scrolling closes the field; the text stays for the next time.
 */
export function ShopSearch({ name }: { name: string }) {
  const shop = useProvided(Shop)
  const field = useRef<HTMLInputElement>(null)
  const [isOpen, setIsOpen] = useState(false)
  const [isTyping, setIsTyping] = useState(false)
  const [text, setText] = useState('')
  // Only the buyer's own scrolling: the browser scrolls, too, when a field takes the cursor.
  useSignal(shop.scroll.dragged, () => setIsOpen(false))
  useKeyboardHidden(isTyping, hideKeyboard)

  const open = () => {
    // Phones bring up the keyboard only during the tap itself.
    flushSync(() => setIsOpen(true))
    field.current?.focus({ preventScroll: true })
  }
  const submit = (event: FormEvent) => {
    event.preventDefault()
    hideKeyboard()
    setIsOpen(false)
    setText('')
    if (text.trim() !== '') void openPage('shopProducts', { shop, search: text })
  }

  if (!isOpen)
    return (
      <>
        <h1 className="min-w-0 grow origin-left scale-(--folded) truncate pl-6 text-16 font-bold text-ink opacity-(--folded)">
          {name}
        </h1>
        <button
          type="button"
          aria-label="Tìm trong Shop"
          className="flex h-56 w-40 shrink-0 items-center justify-center"
          onClick={open}
        >
          <Icon name="search" />
        </button>
      </>
    )
  return (
    <search className="min-w-0 grow">
      <form
        onSubmit={submit}
        className="relative flex h-40 origin-right items-center overflow-hidden rounded-8 border border-black/30 bg-[color-mix(in_srgb,white_calc(var(--folded)*100%),#0000004d)] text-[color-mix(in_srgb,var(--color-ink)_calc(var(--folded)*100%),white)] transition-transform duration-100 starting:scale-x-0"
      >
        <Icon name="search" className="mx-8 size-24" />
        <input
          ref={field}
          type="text"
          enterKeyHint="search"
          aria-label="Tìm trong Shop"
          placeholder="Tìm trong Shop"
          value={text}
          onChange={({ target }) => setText(target.value)}
          onFocus={() => setIsTyping(true)}
          onBlur={() => setIsTyping(false)}
          className="h-full min-w-0 grow bg-transparent outline-none placeholder:text-current placeholder:opacity-70"
        />
        {text !== '' && (
          <button
            type="button"
            aria-label="Xoá"
            className="flex h-full w-36 shrink-0 items-center justify-center text-body"
            // The cursor stays where it is.
            onPointerDown={(event) => event.preventDefault()}
            onClick={() => setText('')}
          >
            <Icon name="clear" className="size-20" />
          </button>
        )}
      </form>
      {isTyping && <TapCatcher />}
    </search>
  )
}

/** While the buyer types, a tap on the page only hides the keyboard. */
const TapCatcher = () => (
  <button
    type="button"
    tabIndex={-1}
    aria-label="Ẩn bàn phím"
    className="absolute inset-x-0 top-full h-dvh"
    onPointerDown={(event) => event.preventDefault()}
    onClick={hideKeyboard}
  />
)
