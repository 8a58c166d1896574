/*
 * Shows an icon, a title and a text on the colour that the block brings, with white handed over as
 * the second choice.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { BlockProps } from '../block-view'

export const NoticeBox = ({ data }: BlockProps<'gb_noti'>) => (
  <section
    className="m-16 flex gap-8 rounded-8 p-12"
    style={{ background: hexToColor(data.background, 'white') }}
  >
    <ImageEx url={data.icon} className="size-24 shrink-0" />
    <div className="min-w-0 pt-2">
      <p className="font-bold text-body">{data.title}</p>
      <p className="mt-8 font-medium text-muted">{data.description}</p>
    </div>
  </section>
)
