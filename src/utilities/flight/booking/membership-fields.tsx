/*
 * Folds two fields in and out under a button: the programme's name, which is read-only, and the
 * membership code. The code itself belongs to the parent, which gets each change through `onType`
 * and passes it back as `code`; the state here is whether the fields are open and which code was
 * seen last.
 */
import { useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { Icon } from '@/common/ui/media/icon'
import type { MembershipType } from '../flight-config'

interface MembershipFieldsProps {
  programme: MembershipType
  code: string
  onType: (code: string) => void
}

/** A passenger's number with the airline's programme. Few have one: it stays closed until it is wanted. */
export function MembershipFields({ programme, code, onType }: MembershipFieldsProps) {
  const [isOpen, setIsOpen] = useState(code !== '')
  // Lets a code that changes from outside be noticed during rendering. Setting it there makes
  // React render again at once, and the second pass finds both equal. A new code that isn't empty
  // opens the fields, but an emptied one doesn't close them, so deleting the last character leaves
  // the field in place.
  const [shown, setShown] = useState(code)
  // A saved passenger has brought a number.
  if (shown !== code) {
    setShown(code)
    if (code) setIsOpen(true)
  }
  return (
    <AnimatedSize>
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="flex w-full items-center gap-6 py-8 text-left"
      >
        <Icon name={isOpen ? 'minus' : 'plus'} className="size-16 text-brand" />
        Thẻ khách hàng thường xuyên
      </button>
      {isOpen && (
        <div className="flex flex-col gap-16 pt-8">
          <TextField label="Loại thẻ" value={programme.name ?? ''} readOnly />
          <TextField
            label="Mã thẻ"
            value={code}
            onChange={onType}
            format={(text) => text.toUpperCase().replace(/[^A-Z\d]/g, '')}
            autoCapitalize="characters"
          />
        </div>
      )}
    </AnimatedSize>
  )
}
