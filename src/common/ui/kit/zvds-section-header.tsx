export type ZvdsSectionHeaderEnum = 'Header01' | 'Header02'

/** The title of a block of a page: large and dark, or a small grey one in capitals. */
export const ZvdsSectionHeader = ({ style, title }: { style: ZvdsSectionHeaderEnum; title: string }) => (
  <h2 className={`truncate bg-white py-16 font-medium ${looks[style]}`}>{title}</h2>
)

const looks: Record<ZvdsSectionHeaderEnum, string> = {
  Header01: 'text-16 text-ink',
  Header02: 'text-12 text-muted uppercase',
}
