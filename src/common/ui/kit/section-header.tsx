export type SectionHeaderKind = 'Header01' | 'Header02'

/** The title of a block of a page: large and dark, or a small grey one in capitals. */
export const SectionHeader = ({ style, title }: { style: SectionHeaderKind; title: string }) => (
  <h2 className={`truncate bg-white py-16 font-medium ${looks[style]}`}>{title}</h2>
)

const looks: Record<SectionHeaderKind, string> = {
  Header01: 'text-16 text-ink',
  Header02: 'text-12 text-muted uppercase',
}
