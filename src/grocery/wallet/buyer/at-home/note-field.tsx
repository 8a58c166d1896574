import { useTyping } from '@/common/ui/input/use-typing'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { formatCurrency } from '@/platform/format/money'

interface NoteFieldProps {
  note: string
  /** The most characters that are taken. */
  limit: number
  onChange: (note: string) => void
}

/** Some lines for who comes to collect the money. The field grows with them. */
export const NoteField = ({ note, limit, onChange }: NoteFieldProps) => (
  <div className="mt-24">
    <label>
      <span className="flex items-center gap-8 text-muted">
        <ZVResourceImage image="icon16_edit" width={16} height={16} />
        Ghi chú
      </span>
      <span className="mt-8 grid leading-20 *:[grid-area:1/1]">
        <span aria-hidden="true" className="invisible min-h-60 wrap-anywhere whitespace-pre-wrap">
          {`${note} `}
        </span>
        <textarea
          {...useTyping({ value: note, onChange })}
          maxLength={limit + 1}
          aria-invalid={note.length > limit}
          className="resize-none overflow-hidden outline-none"
        />
      </span>
    </label>
    {note.length > limit && (
      <p role="alert" className="mt-4 text-12 text-brand">
        Chỉ nhập tối đa {formatCurrency(limit)} ký tự.
      </p>
    )}
  </div>
)
