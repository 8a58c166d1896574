interface EmojiTextProps {
  text: string
  /** The address of a small picture before the first word. */
  image?: string | undefined
  /** Without a width there is no picture. */
  imageWidth?: number
}

/** A product's name on two lines at most. */
export const EmojiText = ({ text, image, imageWidth = 0 }: EmojiTextProps) => (
  <p className="line-clamp-2 text-14 leading-18 font-normal text-ink">
    {image && imageWidth > 0 && (
      <img src={image} alt="" className="mr-4 inline h-16 align-middle" style={{ width: imageWidth }} />
    )}
    {text}
  </p>
)
