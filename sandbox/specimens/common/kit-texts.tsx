/*
 * Shows the text styles, the clamping of long text and the colour palette. The styles and colours
 * are given as class names next to a readable name, so that each sample is labelled with what it
 * stands for. Nothing here has state.
 */
import { ClampedText } from '@/common/ui/kit/clamped-text'

/**
 * Long enough to be cut at one line in a narrow page; the same sentence is used unclamped, at one
 * line and at two, so the results can be compared.
 */
const sentence = 'Rau củ Đà Lạt tươi mỗi sáng, giao tận nhà trong hai giờ, đổi trả ngay khi nhận hàng.'

/**
 * Pairs of label and class. The classes are written out in full because Tailwind finds them by
 * scanning the source text; one put together as bg- plus the name would not be seen by that scan.
 * The label is also the React key, so it must be unique.
 */
const colors = [
  ['ink', 'bg-ink'],
  ['ink-soft', 'bg-ink-soft'],
  ['body', 'bg-body'],
  ['muted', 'bg-muted'],
  ['faint', 'bg-faint'],
  ['line-strong', 'bg-line-strong'],
  ['line', 'bg-line'],
  ['surface', 'bg-surface'],
  ['brand', 'bg-brand'],
  ['primary', 'bg-primary'],
  ['error', 'bg-error'],
  ['brand-tint', 'bg-brand-tint'],
  ['warning', 'bg-warning'],
  ['warning-tint', 'bg-warning-tint'],
  ['info', 'bg-info'],
  ['info-tint', 'bg-info-tint'],
  ['success', 'bg-success'],
  ['success-tint', 'bg-success-tint'],
]

/**
 * The dl has two columns, a wide one for the sample and one as narrow as its text for the name,
 * and lines both up on the baseline.
 */
export default {
  'Titles, labels and texts': (
    <dl className="grid grid-cols-[1fr_auto] items-baseline gap-y-12">
      <Look name="Toolbar title, section header" className="text-16 font-medium text-ink" />
      <Look name="Button, message title" className="text-14 font-bold text-ink" />
      <Look name="Message, option" className="text-14 text-ink" />
      <Look name="Dialog text" className="text-14 text-body" />
      <Look name="Action text" className="text-14 font-bold text-muted" />
      <Look name="Caption" className="text-12 font-medium text-muted" />
      <Look name="Small badge" className="text-11 tracking-[0.4px] text-body" />
      <Look name="Disabled" className="text-14 font-bold text-faint" />
    </dl>
  ),
  'ClampedText, without classes': <ClampedText>{sentence}</ClampedText>,
  'ClampedText, one line': (
    <ClampedText maxLines={1} className="text-14 text-body">
      {sentence}
    </ClampedText>
  ),
  'ClampedText, two lines': (
    <ClampedText maxLines={2} className="text-16 font-medium text-ink">
      {sentence}
    </ClampedText>
  ),
  Colours: (
    <ul className="grid grid-cols-4 gap-8">
      {colors.map(([name, className]) => (
        <li key={name} className="text-11 text-muted">
          <div className={`mb-4 h-40 rounded-4 border border-line ${className}`} />
          {name}
        </li>
      ))}
    </ul>
  ),
}

/**
 * Returns a fragment so that dt and dd are direct children of the grid and take one column each. A
 * wrapping element would put both into a single cell.
 */
function Look({ name, className }: { name: string; className: string }) {
  return (
    <>
      <dt className={className}>Thêm vào giỏ</dt>
      <dd className="text-12 text-muted">{name}</dd>
    </>
  )
}
