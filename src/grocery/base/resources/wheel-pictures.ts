import { ResourcePack } from '@/platform/media/resource-pack'

/** What the lucky wheel is drawn with. */
export const wheelPictures = new ResourcePack({ folder: 'wheel_resources', root: 'og-resources' })
