import { GameSounds } from '@/platform/media/game-sounds'
import { ResourcePack } from '@/platform/media/resource-pack'
import type { WheelKind } from './wheel-kind'

/** The pictures and sounds of each wheel, as its server sends them. */
export const wheelPacks: Readonly<Record<WheelKind, ResourcePack>> = {
  sale: new ResourcePack({
    folder: 'lucky_wheel',
    root: 'lucky-wheel',
    versionKey: 'last_version_lucky_wheel',
  }),
  missions: new ResourcePack({
    folder: 'lucky_wheel_v2',
    root: 'lucky-wheel-v2',
    versionKey: 'last_version_lucky_wheel_v2',
  }),
}

export const wheelSounds: Readonly<Record<WheelKind, GameSounds>> = {
  sale: new GameSounds({
    switchKey: 'LS_sound_enable',
    find: (name) => wheelPacks.sale.read(`sounds/${name}`),
  }),
  missions: new GameSounds({
    switchKey: 'LW_sound_enable',
    find: (name) => wheelPacks.missions.read(`sounds/${name}`),
  }),
}

/** The effects that both packs hold, to be prepared before the wheel can be seen. */
export const wheelEffects = {
  tick: 'wheel_spin_stick.wav',
  click: 'click.wav',
  won: 'success.wav',
  lost: 'failed.wav',
} as const
