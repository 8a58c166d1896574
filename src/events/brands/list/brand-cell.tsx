import { Domain } from '@/common/services/domain'
import { ImageEx } from '@/common/ui/media/image-ex'
import { router } from '@/platform/navigation/router'
import type { Brand } from '../brand-api'

export const BrandCell = ({ brand: { name, logo, path } }: { brand: Brand }) => (
  <button
    type="button"
    className="block w-full pb-8 active:opacity-50"
    onClick={() => router.showDelay(new URL(path, Domain.WEB_URL()).href)}
  >
    <span className="grid aspect-218/138 min-h-0 grid-rows-1 overflow-hidden rounded-6 bg-white p-8">
      <ImageEx url={logo} className="size-full" />
    </span>
    <span className="mt-8 block truncate text-center text-13">{name}</span>
  </button>
)
