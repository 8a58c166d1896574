import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '../ui/grocery-picture'
import type { SharingMethod } from './sharing-method'

interface SharingMethodRowProps {
  methods: readonly SharingMethod[]
  onTap: (method: SharingMethod) => void
}

/** Where a link can go, side by side. */
export const SharingMethodRow = ({ methods, onTap }: SharingMethodRowProps) => (
  <ul className="flex gap-12 overflow-x-auto px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
    {methods.map((method) => (
      <li key={`${method.type} ${method.name}`} className="w-70 shrink-0">
        <button
          type="button"
          onClick={() => onTap(method)}
          className="flex w-full flex-col items-center gap-8"
        >
          <GroceryPicture
            url={method.iconUrl}
            placeholder={<ZVResourceImage image="image_default" width={60} height={60} />}
            width={60}
            height={60}
          />
          <span className="line-clamp-2 text-12 leading-16 text-body">{method.name}</span>
        </button>
      </li>
    ))}
  </ul>
)
