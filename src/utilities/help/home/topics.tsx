import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { openPage } from '../../base/utility-pages'
import type { Topic } from '../help-api'

/** The services that there are questions about. */
export const Topics = ({ topics }: { topics: readonly Topic[] }) => (
  <section className="px-16">
    <h2 className="mb-12 font-bold text-16 text-ink">Chủ đề theo ngành hàng</h2>
    <ul className="grid grid-cols-3 gap-y-16 rounded-8 bg-white px-8 py-16">
      {topics.map(({ id = '', name = '', icon }) => (
        <li key={id}>
          <BouncingButton
            scaleFactor={0.9}
            onPressed={() => void openPage('orderHelp', { order: { categoryId: id, categoryName: name } })}
            className="flex w-full flex-col items-center gap-8 px-4 text-center text-12"
          >
            <ImageEx url={icon} fadeIn={175} className="h-42 w-40" />
            <span className="line-clamp-2">{name}</span>
          </BouncingButton>
        </li>
      ))}
    </ul>
  </section>
)
