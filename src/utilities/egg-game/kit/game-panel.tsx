/*
 * Lays out a page of the game as a sheet of paper with a title and a scrolling or filling content.
 * The pictures come from the downloaded pack through eggPack's state, so the page can be drawn
 * before they are there and changes over once they are.
 */
import type { ReactNode } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { eggPack } from '../game-files'
import { Background } from './background'
import { letters } from './letters'
import { PackPicture } from './pack-picture'
import { TopBar } from './top-bar'

interface GamePanelProps {
  /** The paper in the pack: one picture, or its top, its middle that stretches, and its bottom. */
  ground: readonly string[]
  /** The title's picture in the pack. */
  titleName: string
  /**
   * Serves as the picture's alternative text and is also handed over as what to show instead of
   * it.
   */
  title: string
  children: ReactNode
}

/** A page of the game that holds a sheet of paper. */
export const GamePanel = ({ ground, titleName, title, children }: GamePanelProps) => (
  <div className="relative flex size-full flex-col overflow-hidden">
    <Background />
    <TopBar />
    <main className="relative mx-12 mt-16 mb-[calc(16px+env(safe-area-inset-bottom))] flex min-h-0 grow flex-col gap-10 py-24">
      <Paper names={ground} />
      <h1 className={`relative flex shrink-0 justify-center text-24 text-[#d2171f] ${letters.title}`}>
        <PackPicture name={titleName} alt={title} className="h-57" instead={title} />
      </h1>
      <div className="relative min-h-0 grow">{children}</div>
    </main>
  </div>
)

function Paper({ names }: { names: readonly string[] }) {
  // Gives one entry for each name, undefined while the pack or that picture is missing.
  const pictures = useBloc(eggPack, { select: (files) => names.map((name) => files?.addresses.get(name)) })
  // All or nothing: with two of three pictures the sheet would have a gap, so a drawn one takes
  // its place.
  if (!pictures.every((address) => address !== undefined))
    return (
      <div className="absolute inset-0 rounded-24 border-6 border-[#ffbe00] bg-linear-to-b from-[#fffbe8] to-[#ffe9b3]" />
    )
  // A single picture fills the whole height. Of three, the one at place 1 takes what the top and
  // bottom leave.
  return (
    <div className="absolute inset-0 flex flex-col">
      {pictures.map((address, place) => (
        <img
          key={address}
          src={address}
          alt=""
          className={`w-full object-fill ${pictures.length === 1 || place === 1 ? 'min-h-0 grow' : 'shrink-0'}`}
        />
      ))}
    </div>
  )
}
