/*
 * Shows a search field with suggested keywords and opens the marketplace's search page, or a
 * keyword's own link, through the router. The typed text is held in state, and each render builds
 * the search address from it, so the keyboard's Enter and the round button lead to the same place.
 * The field's ref serves to take the focus away, on submitting and on touches outside the form.
 */
import { useEffect, useRef, useState } from 'react'
import { Domain } from '@/common/services/domain'
import { useTyping } from '@/common/ui/input/use-typing'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { Icon } from '@/common/ui/media/icon'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

/**
 * Colours and texts come under the service's own names. The tags may be missing, which leaves them
 * undefined, so the code below asks for them with "?.".
 */
const SearchBoxData = record({
  background: text('search_background_color'),
  borderColor: text('search_border_color'),
  buttonBackground: text('button_background_color'),
  buttonColor: text('button_text_color'),
  textColor: text('text_color'),
  tagBackground: text('tag_background_color'),
  tagColor: text('tag_text_color'),
  hint: text('search_placeholder_text'),
  /** Parameters that every search gets besides. */
  customQuery: text('custom_query'),
  tags: maybe.list(record({ keyword: text(), link: text() })),
})

/** Searches the marketplace from an event's page. */
function SearchBox({ data }: BlockProps<Of<typeof SearchBoxData>>) {
  const { hint, customQuery, tags } = data
  const field = useRef<HTMLInputElement>(null)
  const [query, setQuery] = useState('')
  const click = useBlockClick()
  useBlurOutside(field)

  // The typed text is encoded, so "a&b" becomes "q=a%26b" and can't start a parameter of its own.
  // The custom query is joined as it stands and has to be ready query text, such as "x=1&y=2".
  const address = `${Domain.WEB_URL()}tim-kiem?q=${encodeURIComponent(query)}&${customQuery}`
  const search = () => {
    // With an empty field the button neither tells of a click nor leaves the page.
    if (query === '') return
    click({ identifier: 'url', value: address, action: 'click_open' })
    void router.show(address)
  }
  const borderColor = hexToColor(data.borderColor, 'white')
  return (
    <search
      className="mt-0 mr-8 ml-8 block rounded-16 pt-25 text-14"
      style={{ background: hexToColor(data.background, 'white') }}
    >
      <form
        className="mx-25 mb-25 flex h-40 items-center overflow-hidden rounded-full border"
        style={{ borderColor }}
        onSubmit={(event) => {
          // Enter gets here although the form has no submit button, since browsers submit such a
          // form while it has a single text field. A second one would end that. Without
          // preventDefault the browser would load a page itself instead of leaving it to the
          // router.
          event.preventDefault()
          // Giving up the focus lets the phone's keyboard close before the next page shows.
          field.current?.blur()
          void router.show(address)
        }}
      >
        <input
          ref={field}
          type="search"
          enterKeyHint="search"
          autoComplete="off"
          aria-label={hint || 'Tìm kiếm'}
          placeholder={hint}
          {...useTyping({ value: query, onChange: setQuery })}
          className="h-full min-w-0 grow appearance-none bg-transparent pl-12 text-ink outline-none placeholder:text-faint [&::-webkit-search-cancel-button]:hidden"
          style={{ caretColor: borderColor }}
        />
        {query !== '' && (
          <button type="button" aria-label="Xoá" className="p-10 text-[#cbcbcb]" onClick={() => setQuery('')}>
            <Icon name="clear" className="size-16" />
          </button>
        )}
        <button
          type="button"
          aria-label="Tìm"
          onClick={search}
          className="flex h-full w-65 shrink-0 items-center justify-center rounded-full active:brightness-92"
          style={{
            background: hexToColor(data.buttonBackground, 'white'),
            color: hexToColor(data.buttonColor, 'black'),
          }}
        >
          <Icon name="search" className="size-18" />
        </button>
      </form>
      {(!tags || tags.length > 0) && (
        <div className="flex flex-wrap items-center gap-x-10 gap-y-8 px-25 pb-25">
          <span style={{ color: hexToColor(data.textColor, 'black') }}>Gợi ý cho bạn:</span>
          {tags?.map(({ keyword, link }) => (
            <button
              key={keyword + link}
              type="button"
              onClick={() => {
                // A tag is told under another identifier than a typed search, with its link as the
                // value. The link is opened as it came: neither the typed text nor the custom
                // query is added.
                click({ identifier: 'search_box', value: link, action: 'click_open' })
                void router.show(link)
              }}
              className="rounded-full px-14 py-5 active:brightness-92"
              style={{
                background: hexToColor(data.tagBackground, 'white'),
                color: hexToColor(data.tagColor, 'black'),
              }}
            >
              {keyword}
            </button>
          ))}
        </div>
      )}
    </search>
  )
}

/** Not every phone hides its keyboard when something else is touched. */
function useBlurOutside(field: React.RefObject<HTMLElement | null>): void {
  // Listens on the whole document, since a touch outside never reaches the form's own handlers.
  // The ref object stays the same between renders, so the listener is set once and taken away when
  // the block goes.
  useEffect(() => {
    const touch = ({ target }: PointerEvent) => {
      // The form is looked up at each touch. Its clear and search buttons count as inside, so
      // touching them doesn't take the focus from the field here.
      const form = field.current?.closest('form')
      if (target instanceof Node && !form?.contains(target)) field.current?.blur()
    }
    document.addEventListener('pointerdown', touch)
    return () => document.removeEventListener('pointerdown', touch)
  }, [field])
}

export default eventBlock('search_box', SearchBoxData, SearchBox)
