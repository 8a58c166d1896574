import {
  createContext,
  type FocusEvent,
  type MouseEvent,
  type ReactNode,
  type RefObject,
  use,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { SuggestionStrip } from '../pickers/suggestion-strip'
import { isSamePassenger, type PassengerInfo, type PassengerType } from './passenger-info'
import { isFound, isOfType, type TravelDates, titleOf } from './saved-passengers'

interface SavedPassengerOverlayProps extends TravelDates {
  passengers: readonly PassengerInfo[]
  /** The page's body, with the forms. */
  children: ReactNode
}

/** Lists the saved passengers below a page while one of its forms' watched fields has the focus. */
export function SavedPassengerOverlay({ passengers, children, ...dates }: SavedPassengerOverlayProps) {
  const [asked, setAsked] = useState<Asked>()
  const body = useRef<HTMLDivElement>(null)
  useFieldInView(body)
  const overlay = useMemo(
    () => ({
      show: setAsked,
      /** Another field may have the strip by now. */
      hide: (field: Field) => setAsked((now) => (now?.field === field ? undefined : now)),
    }),
    [],
  )
  return (
    <OverlayContext value={overlay}>
      <div className="flex size-full flex-col">
        {/* biome-ignore lint/a11y/noStaticElementInteractions: it only hears of the buttons inside */}
        <div
          ref={body}
          className="min-h-0 grow"
          // Without the focus the strip goes, and a button at the page's foot would slip away from under the finger.
          onMouseDown={(event) => asked && isOnButton(event) && event.preventDefault()}
          onClickCapture={(event) => isOnButton(event) && asked?.field.blur()}
        >
          {children}
        </div>
        {asked && (
          <SavedPassengerPicker
            {...dates}
            {...asked}
            passengers={passengers}
            onSelected={(passenger, index) => {
              overlay.hide(asked.field)
              asked.onSelected(passenger, index)
              asked.field.blur()
            }}
          />
        )}
      </div>
    </OverlayContext>
  )
}

/** A field that opens a choice is one, too. */
const isOnButton = ({ target }: MouseEvent) =>
  target instanceof Element && target.closest('button, [aria-haspopup]') !== null

/** The strip and the keyboard leave little room: the field in which the buyer types stays in it. */
function useFieldInView(body: RefObject<HTMLDivElement | null>): void {
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      const field = document.activeElement
      if (body.current?.contains(field)) field?.scrollIntoView({ block: 'nearest' })
    })
    if (body.current) observer.observe(body.current)
    return () => observer.disconnect()
  }, [body])
}

type Field = HTMLInputElement | HTMLTextAreaElement

interface Asked {
  field: Field
  passengerType: PassengerType
  /** Who stands in other forms, and isn't offered again. */
  taken: readonly PassengerInfo[]
  /** Gets the passenger and the place among all that are saved. */
  onSelected: (passenger: PassengerInfo, index: number) => void
}

interface Overlay {
  show: (asked: Asked) => void
  hide: (field: Field) => void
}

const OverlayContext = createContext<Overlay | undefined>(undefined)

interface SavedPassengerFieldsProps
  extends Pick<Asked, 'onSelected'>,
    Partial<Pick<Asked, 'passengerType' | 'taken'>> {
  /** Text fields of a form: whoever enters one of them is offered the saved passengers. */
  children: ReactNode
}

/** Has to stand inside a `SavedPassengerOverlay`. */
export function SavedPassengerFields({
  passengerType = 'Adult',
  taken = [],
  onSelected,
  children,
}: SavedPassengerFieldsProps) {
  const overlay = use(OverlayContext)
  const withField = (act: (field: Field) => void) => (event: FocusEvent) => {
    const { target } = event
    if (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) act(target)
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only hears of the fields inside
    <div
      className="contents"
      onFocus={withField((field) => overlay?.show({ field, passengerType, taken, onSelected }))}
      onBlur={withField((field) => overlay?.hide(field))}
    >
      {children}
    </div>
  )
}

interface SavedPassengerPickerProps extends Asked, TravelDates {
  passengers: readonly PassengerInfo[]
}

function SavedPassengerPicker({
  passengers,
  field,
  passengerType,
  taken,
  onSelected,
  ...dates
}: SavedPassengerPickerProps) {
  const text = useTextOf(field)
  const first = useMemo(() => field.value, [field])
  // What stood there before narrows nothing: a passenger may take its place.
  const query = text === first ? '' : text
  const found = passengers
    .map((passenger, index) => ({ passenger, index }))
    .filter(
      ({ passenger }) =>
        isOfType(passenger, passengerType, dates) &&
        isFound(passenger, query) &&
        !taken.some((other) => isSamePassenger(passenger, other)),
    )
  return (
    <SuggestionStrip
      label="Hành khách đã lưu"
      sign={<ImageEx url="assets/payment/flight/recent_user.svg" width={24} height={24} />}
      suggestions={found.map(({ passenger, index }) => ({
        key: index,
        text: titleOf(passenger),
        onTap: () => onSelected(passenger, index),
      }))}
    />
  )
}

function useTextOf(field: Field): string {
  const listen = useCallback(
    (changed: () => void) => {
      field.addEventListener('input', changed)
      return () => field.removeEventListener('input', changed)
    },
    [field],
  )
  return useSyncExternalStore(listen, () => field.value)
}
