import { useLayoutEffect, useMemo, useRef, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { useLifecycle } from '@/platform/navigation/use-route'
import { splitVideos } from './split-videos'
import { WebVideo } from './web-video'

/** The shop's own words about the product, with pictures and videos, of which one plays at a time. */
export function ProductDescription({ html }: { html: string }) {
  const parts = useMemo(() => splitVideos(html), [html])
  const [playing, setPlaying] = useState<number>()
  useLifecycle({ onPause: () => setPlaying(undefined) })
  const section = useRef<HTMLElement>(null)
  // A page that rests draws its HTML anew afterwards: the pictures in it mustn't move what the buyer looked at.
  useLayoutEffect(() => {
    const { current } = section
    return () => {
      if (current) current.style.minHeight = `${current.offsetHeight}px`
    }
  }, [])
  if (html.trim() === '') return null
  return (
    <section ref={section} className="border-t-8 border-line pt-16 pb-8">
      <h2 className="px-16 text-16 font-medium">Mô tả sản phẩm</h2>
      <div className="px-8">
        {parts.map((part, place) =>
          'videoId' in part ? (
            <WebVideo
              // biome-ignore lint/suspicious/noArrayIndexKey: the same video may come twice
              key={place}
              id={part.videoId}
              isPlaying={place === playing}
              onPlayed={() => setPlaying(place)}
            />
          ) : (
            <HtmlView
              // biome-ignore lint/suspicious/noArrayIndexKey: parts keep their places
              key={place}
              html={part.html}
              onLinkTap={(link) => void goToInternalDeepLink(link)}
              className="px-8 pt-8 leading-20 text-body [&_:is(p,ul)]:mt-8 [&_img]:h-auto [&_img]:max-w-full"
            />
          ),
        )}
      </div>
    </section>
  )
}
