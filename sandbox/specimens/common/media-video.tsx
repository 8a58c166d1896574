/*
 * Plays videos in both control styles, in the page itself and in a page pushed onto the root
 * navigator. Each VideoPage owns one controller from mount to unmount and logs the viewer's
 * actions with the playing position below the player. For the pushed page, the answers of the fake
 * host are set up first and the page opens after that. The ticket borders at the end are plain
 * styled boxes without a video.
 */
import { useEffect, useState } from 'react'
import { fakeHost } from '@/platform/host/fake-host'
import { PlayerView } from '@/platform/media/player-view'
import { ticketBorder } from '@/platform/media/ticket-border'
import { VideoController } from '@/platform/media/video-controller'
import type { ControlStyle } from '@/platform/media/video-controls'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { sampleVideoAddress } from '../../answers/common/sample-video'

/** A video in a page, and below it what the viewer did and what the phone was asked for. */
function VideoPage({ style, address = sampleVideoAddress }: { style: ControlStyle; address?: string }) {
  // The initializer function runs once per mount, so later renders keep the same controller. A
  // changed address prop would therefore not be picked up; a new address needs a new mount.
  const [controller] = useState(() => new VideoController(address))
  const [events, setEvents] = useState<readonly string[]>([])
  // Does nothing on mount; the returned function disposes the controller when the page goes away,
  // so leaving the page also ends its use.
  useEffect(() => () => controller.dispose(), [controller])
  return (
    <>
      <PlayerView
        controller={controller}
        aspectRatio={16 / 9}
        controlStyle={style}
        placeholder={<div className="absolute inset-0 bg-line" />}
        onUserControl={(event) => {
          // The position is divided from milliseconds into seconds with one decimal: 12345 gives
          // "12.3".
          const seconds = (controller.state.position / 1000).toFixed(1)
          // Appends through the updater function, so two events before the next render are both
          // kept; a copy of events taken at render time would lose the first.
          setEvents((known) => [...known, `${event} · ${seconds} s`])
        }}
      />
      <ol aria-label="Events" className="p-16 text-14 leading-22">
        {events.map((event, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows
          <li key={index}>{event}</li>
        ))}
      </ol>
    </>
  )
}

/**
 * The full page that OnPhone pushes, with its own button to leave, so a video can be closed from
 * inside as well as by going back.
 */
function PhonePage({ style }: { style: ControlStyle }) {
  const close = useClose()
  // The button calls close through an arrow function, so the click event is not passed on as an
  // argument.
  return (
    <div className="size-full bg-white">
      <header className="flex h-48 items-center px-16">
        <button type="button" onClick={() => close()}>
          Quay lại
        </button>
      </header>
      <VideoPage style={style} />
    </div>
  )
}

/**
 * Offers two buttons outside the pushed page: one opens it, the other plays the part of the
 * phone's back button by calling the navigator directly.
 */
function OnPhone({ style }: { style: ControlStyle }) {
  const open = () => {
    // Has to come before the push, so that requests to the screen for overlays and orientations
    // find an answer from the moment the page mounts.
    fakeHost({ '/screen': { setSystemOverlays: null, setPreferredOrientations: null } })
    // The result of the push is deliberately not waited for, as nothing here depends on how the
    // page closes.
    void rootNavigator.push(<PhonePage style={style} />)
  }
  return (
    <div className="flex gap-16">
      <button type="button" className="h-36 rounded-4 bg-brand px-16 text-white" onClick={open}>
        Mở trang video
      </button>
      <button
        type="button"
        className="h-36 rounded-4 border border-line-strong px-16"
        onClick={() => rootNavigator.back()}
      >
        Nút quay lại của máy
      </button>
    </div>
  )
}

/**
 * The two styles are shown once in the page and once on the phone. The unplayable address shows
 * how the player deals with an error, and ticketBorder appears first with its defaults, then with
 * its own notch, width and colours.
 */
export default {
  'Video, iOS': <VideoPage style="cupertino" />,
  'Video, Android': <VideoPage style="material" />,
  'Video that cannot be played': <VideoPage style="material" address="https://videos.invalid/clip.webm" />,
  'Video in a page of the phone, to expand and leave, iOS': <OnPhone style="cupertino" />,
  'Video in a page of the phone, to expand and leave, Android': <OnPhone style="material" />,
  'Ticket border': (
    <div className="flex flex-col gap-16">
      <div className="h-96 p-16" style={ticketBorder()}>
        Voucher đã tắt
      </div>
      <div
        className="h-64 p-16"
        style={ticketBorder({ notch: 98, borderWidth: 2, borderColor: '#ee2624', fillColor: '#ffffff' })}
      >
        Voucher đã chọn
      </div>
    </div>
  ),
}
