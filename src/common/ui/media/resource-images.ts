import { Cubit } from '@/platform/state/cubit'
import { files } from '@/platform/storage/files'
import { pause } from '@/platform/time/timer'
import { builtInPictures } from './built-in-pictures'
import type { NameImage } from './name-image'
import { assetAddress } from './picture-address'

export type ImageState =
  | { kind: 'ImageInitial'; url?: undefined }
  /** It belongs to the module. */
  | { kind: 'ImageAssetLoaded'; url: string }
  /** There is a copy on the device. */
  | { kind: 'ImageExistLoaded'; url: string }
  /** It can only be shown from its own address, and not be tinted. */
  | { kind: 'ImageLoaded'; url: string }

/** Where a picture of that name can be loaded from by anyone. */
export function imageUrl(name: NameImage): string {
  return builtInPictures[name] ?? assetAddress(`${name}.png`, 'zv_resource')
}

/** One for every name, shared by all views of it. */
export function imageCubitOf(name: NameImage): ImageCubit {
  const cubit = cubits.get(name) ?? new ImageCubit(name)
  cubits.set(name, cubit)
  return cubit
}

const cubits = new Map<NameImage, ImageCubit>()

/** Finds a picture on the device, or brings it there. */
export class ImageCubit extends Cubit<ImageState> {
  #address: string
  #isBusy = false

  constructor(name: NameImage) {
    const url = builtInPictures[name]
    super(url ? { kind: 'ImageAssetLoaded', url } : { kind: 'ImageInitial' })
    this.#address = imageUrl(name)
  }

  /** Every new view asks: what failed before, without network, is tried again. */
  async getImage(): Promise<void> {
    const isDone = this.state.kind === 'ImageAssetLoaded' || this.state.kind === 'ImageExistLoaded'
    if (isDone || this.#isBusy) return
    this.#isBusy = true
    const picture = (await read(this.#address)) ?? (await download(this.#address))
    this.#isBusy = false
    this.emit(
      picture
        ? { kind: 'ImageExistLoaded', url: URL.createObjectURL(picture) }
        : { kind: 'ImageLoaded', url: this.#address },
    )
  }
}

// The address is part of the file's name: a picture that moves is fetched anew.
const fileOf = (address: string) => `resource-images/${address}`

/** Some browsers' storage never answers: the picture doesn't wait for it. */
const read = (address: string) =>
  Promise.race([files.read(fileOf(address)).catch(() => undefined), pause(1000)])

async function download(address: string): Promise<Blob | undefined> {
  try {
    const response = await fetch(address)
    const picture = await response.blob()
    if (!response.ok || !picture.type.startsWith('image/')) return undefined
    files.write(fileOf(address), picture).catch(() => {})
    return picture
  } catch {
    // No network, or a server that doesn't share its pictures.
    return undefined
  }
}
