import { GameSounds } from '@/platform/media/game-sounds'
import { ResourcePack } from '@/platform/media/resource-pack'
import { preferences } from '@/platform/storage/preferences'

const versionKey = 'last_version_egg_beater_v1'

/** The game's pictures and sounds, as its server sends them. */
export const eggPack = new ResourcePack({
  folder: 'egg_beater',
  root: 'egg-beater',
  versionKey,
})

export const eggSounds = new GameSounds({
  switchKey: 'EB_sound_enable',
  find: (name) => eggPack.read(`sounds/${name}`),
})

/** Who plays for the first time on this phone hears the game. */
export function beginWithSounds(): void {
  if (!preferences.has(versionKey) && !eggSounds.state) eggSounds.toggle()
}

export const soundFiles = {
  music: 'eb_sound_bg.mp3',
  tap: 'eb_sound_tap.mp3',
  hit: 'eb_sound_broken_egg.mp3',
  won: 'eb_sound_open_voucher.mp3',
} as const

/** What every button says. */
export const click = () => void eggSounds.play(soundFiles.tap, { once: true })
