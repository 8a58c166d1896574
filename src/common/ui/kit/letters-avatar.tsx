/** The first letters of a name's first two words on a disc. */
export const LettersAvatar = ({ name }: { name: string }) => (
  <span className="flex size-26 shrink-0 items-center justify-center rounded-full bg-[#14babd] text-12 text-white">
    {initialsOf(name)}
  </span>
)

function initialsOf(name: string): string {
  const words = name.split(' ')
  const letters = words.length === 1 ? [...name] : words.flatMap((word) => [...word].slice(0, 1))
  return letters.slice(0, 2).join('').toUpperCase()
}
