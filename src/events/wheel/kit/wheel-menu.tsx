/*
 * Shows two bouncing entries and a close button over a wheel, and pushes them as a dialog whose
 * promise gives the caller the choice. The menu opens nothing itself: what follows 'results' or
 * 'rules' is up to the caller. It shares its barrier with the wheel's other dialogs.
 */
import { PopIn } from '@/common/ui/motion/appear'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import type { WheelKind } from '../base/wheel-kind'
import { PictureButton } from './picture-button'
import { playClick } from './play-click'
import { barriers } from './wheel-dialog'
import { WheelPicture } from './wheel-picture'

/** Offers what the buyer has won and how it is played; completes with nothing when the menu was only closed. */
export const showWheelMenu = (wheel: WheelKind): Promise<'results' | 'rules' | undefined> =>
  rootNavigator.push(<WheelMenu wheel={wheel} />, {
    kind: 'dialog',
    name: 'wheelMenu',
    align: 'fill',
    barrier: barriers[wheel],
    duration: 150,
    label: 'Menu',
  })

function WheelMenu({ wheel }: { wheel: WheelKind }) {
  // The choices named here must match those of the promise above; the close button passes none,
  // which completes it with undefined.
  const close = useClose<'results' | 'rules'>()
  const isSale = wheel === 'sale'
  // The root lets touches through and its direct children take them again, so a new child placed
  // here is touchable without further classes.
  return (
    <div className="pointer-events-none! relative size-full *:pointer-events-auto">
      <div className="absolute inset-x-0 bottom-155 flex justify-evenly">
        {entries.map(({ choice, text, picture }) => (
          <PopIn key={choice}>
            <BouncingButton
              scaleFactor={0.9}
              className="relative flex size-152 flex-col items-center justify-end"
              onPressed={() => {
                // A PictureButton clicks by itself, but these entries are not made of one, so the
                // sound is played here.
                close(choice)
                playClick(wheel)
              }}
            >
              <WheelPicture
                wheel={wheel}
                name={picture}
                className={isSale ? 'absolute top-0 size-124' : 'absolute inset-22 size-109'}
              />
              <span className={`relative text-white ${isSale ? 'text-22' : 'font-extrabold text-17'}`}>
                {text}
              </span>
            </BouncingButton>
          </PopIn>
        ))}
      </div>
      <PictureButton
        wheel={wheel}
        name="close"
        label="Đóng menu"
        width={isSale ? 40 : 32}
        height={isSale ? 40 : 32}
        margin={-6}
        className={`absolute ${isSale ? 'bottom-64 left-16' : 'bottom-[calc(5%+48px)] left-12'}`}
        onPressed={() => close()}
      />
    </div>
  )
}

/**
 * "as const" keeps each choice a literal type; as plain strings they would not be accepted by
 * close.
 */
const entries = [
  { choice: 'results', text: 'Kết Quả', picture: 'graphic_elements/ket_qua.png' },
  { choice: 'rules', text: 'Thể Lệ', picture: 'graphic_elements/the_le.png' },
] as const
