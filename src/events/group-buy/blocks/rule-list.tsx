import { ImageEx } from '@/common/ui/media/image-ex'
import type { BlockProps } from '../block-view'

/** How group buying works. */
export const RuleList = ({ data }: BlockProps<'gb_rule'>) => (
  <section className="mt-16 border-line border-t-8 p-16">
    <h2 className="font-medium text-16">{data.title}</h2>
    <ul className="mt-16 flex flex-col gap-16">
      {data.items.map(({ icon, title, description }) => (
        <li key={title + description} className="flex gap-8">
          <ImageEx url={icon} className="size-24 shrink-0" />
          <div className="min-w-0">
            <p className="font-bold">{title}</p>
            <p className="mt-8 text-muted">{description}</p>
          </div>
        </li>
      ))}
    </ul>
  </section>
)
