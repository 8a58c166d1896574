import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import type { BlockProps } from '../block-view'
import { GroupButton } from '../buying/group-button'

export const SingleButtonBlock = ({ data }: BlockProps<'gb_button'>) => (
  <div className="px-16 py-13">
    <GroupButton button={data} onTap={() => data.link && void actionDeepLinkZorvo(data.link)} />
  </div>
)
