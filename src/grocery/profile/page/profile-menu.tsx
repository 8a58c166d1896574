import { Fragment } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import type { ProfileConfig, ProfileItemEntity } from './profile-config'
import { ProfileItem } from './profile-item'
import { ProfileItemC2C } from './profile-item-c2c'

interface ProfileMenuProps {
  tabs: ProfileConfig['menu'] | undefined
  onTap: (item: ProfileItemEntity) => void
}

/** What the buyer can see and do, as the server tells it. */
export function ProfileMenu({ tabs, onTap }: ProfileMenuProps) {
  if (!tabs) {
    return (
      <div className="flex h-350 flex-col justify-evenly px-16">
        {places.map((place) => (
          <Shimmer key={place} className="h-24 rounded-4" />
        ))}
      </div>
    )
  }
  return (
    <div>
      {tabs.map(({ type, items }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tabs may share a type
        <Fragment key={`${type} ${place}`}>
          {place > 0 && <Divider size="HorizontalFilled" />}
          <ul className="py-8">
            {items.map((item, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: items may share type and name
              <li key={at} data-type={item.type}>
                {item.type === 'utility' ? (
                  <ProfileItemC2C item={item} />
                ) : (
                  <ProfileItem item={item} onTap={() => onTap(item)} />
                )}
              </li>
            ))}
          </ul>
        </Fragment>
      ))}
    </div>
  )
}

/** Of the rows that stand there until the menu is known. */
const places = [1, 2, 3, 4, 5, 6, 7]
