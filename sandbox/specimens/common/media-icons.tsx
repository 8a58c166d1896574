/*
 * Shows the icons and illustrations that can be drawn by name. The lists come from nameImages,
 * filtered by the start of each name, so a newly added image turns up in its group without a
 * change here. Changing steps one image through several names, to show that a mounted picture
 * follows its props.
 */
import { useState } from 'react'
import { Icon, type IconName } from '@/common/ui/media/icon'
import { type NameImage, nameImages } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

/**
 * Matches by prefix: "24" keeps names that start with icon24, such as icon24_cart.
 */
const ofSize = (size: string) => nameImages.filter((name) => name.startsWith(`icon${size}`))
/**
 * Written by hand, unlike the lists from nameImages, so a new IconName has to be added here to be
 * shown.
 */
const signs: IconName[] = ['check', 'clear', 'close', 'minus', 'plus', 'radioOff', 'radioOn', 'search']

/**
 * An icon of a new size needs that size added to the list below: the illustrations leave out each
 * name that starts with icon and a digit, so it would not show up there either.
 */
export default {
  'ZVResourceImage: the same name, another tint, another name': <Changing />,
  Icon: (
    <div className="flex gap-12 text-body">
      {signs.map((name) => (
        <Icon key={name} name={name} />
      ))}
    </div>
  ),
  ...Object.fromEntries(
    ['12', '16', '20', '24', '32', '36', '48', '64'].map((size) => [
      `ZVResourceImage: icons of ${size}`,
      <Named key={size} names={ofSize(size)} size={Number(size)} />,
    ]),
  ),
  'ZVResourceImage: illustrations': (
    <Named names={nameImages.filter((name) => !/^icon\d/.test(name))} size={80} />
  ),
}

/**
 * Draws each image in a square of the given size with its name beneath. The names are long single
 * words, so wrap-anywhere lets them break inside the narrow columns.
 */
function Named({ names, size }: { names: readonly NameImage[]; size: number }) {
  return (
    <ul className="grid grid-cols-4 gap-8 p-8">
      {names.map((name) => (
        <li
          key={name}
          className="flex flex-col items-center gap-4 text-center text-9 wrap-anywhere text-muted"
        >
          <ZVResourceImage image={name} width={size} height={size} />
          {name}
        </li>
      ))}
    </ul>
  )
}

/**
 * The same name is drawn untinted, in one tint, and larger in another, and all three change
 * together on a tap.
 */
function Changing() {
  const [index, setIndex] = useState(0)
  // The remainder wraps the growing index: 0, 1 and 2 give cart, home and gift, and 3 gives cart
  // again. It stays within the array, so the fallback is there for the type and is not reached.
  // "as const" keeps the names as literals that the image prop accepts.
  const image = (['icon24_cart', 'icon24_home', 'icon24_gift'] as const)[index % 3] ?? 'icon24_cart'
  return (
    <div className="flex items-center gap-12">
      <ZVResourceImage image={image} width={24} height={24} />
      <ZVResourceImage image={image} width={24} height={24} iconColor="var(--color-brand)" />
      <ZVResourceImage image={image} width={48} height={48} iconColor="var(--color-info)" />
      <button
        type="button"
        className="h-32 rounded-4 border border-line px-12"
        onClick={() => setIndex(index + 1)}
      >
        Đổi hình
      </button>
    </div>
  )
}
