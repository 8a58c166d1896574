import { useSyncExternalStore } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { setting } from '@/platform/settings/setting'
import { Scene } from './scene'

/** Says that buses are to come: a scene on phones, a picture on larger screens. */
export function Landing({ banner }: { banner: string | undefined }) {
  const [width, height] = useScreen()
  if (Math.min(width, height) < 600) return <Scene scale={Math.min(height / 812, 1)} />
  return <ImageEx url={banner || defaultBanner} alt="Vé xe sắp ra mắt" className="w-full" />
}

/** Drawn anew when the screen is turned. */
function useScreen(): readonly [number, number] {
  const size = useSyncExternalStore(listen, () => `${innerWidth} ${innerHeight}`)
  const [width = 0, height = 0] = size.split(' ').map(Number)
  return [width, height]
}

function listen(changed: () => void) {
  addEventListener('resize', changed)
  return () => removeEventListener('resize', changed)
}

const defaultBanner = setting('pictures.busesToCome', 'https://static.zorvo.example/buses/to-come.png')
