import { useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { GroceryPicture } from '../ui/grocery-picture'

interface ExpandedCachedNetworkImageProps {
  url: string
  alt?: string
  className?: string
}

/** A picture as wide as its place that takes no room until it has come, and then unfolds. */
export function ExpandedCachedNetworkImage({ url, alt, className = '' }: ExpandedCachedNetworkImageProps) {
  const [shown, setShown] = useState(() => (isLoaded(url) ? url : ''))
  return (
    <ExpandableContainer isExpanded={shown === url} duration={200}>
      <GroceryPicture
        url={url}
        alt={alt}
        placeholder={null}
        className={`w-full ${className}`}
        onLoad={() => setShown(url)}
      />
    </ExpandableContainer>
  )
}

/** Pictures that the browser still has stand there at once. */
function isLoaded(url: string): boolean {
  const picture = new Image()
  picture.src = url
  return picture.complete && picture.naturalWidth > 0
}
