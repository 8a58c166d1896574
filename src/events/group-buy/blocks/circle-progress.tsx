/** A disc of which a part is filled, clockwise from the top. `value` is in percent. */
export function CircleProgress({ value, size }: { value: number; size: number }) {
  const mask = `conic-gradient(black ${Math.min(Math.max(value, 0), 100)}%, transparent 0)`
  return (
    <span className="relative shrink-0 rounded-full bg-line" style={{ width: size, height: size }}>
      <span
        className="absolute inset-0 rounded-full bg-linear-to-t from-[#d52220] from-50% to-[#f47c7b] to-90%"
        style={{ WebkitMask: mask, mask }}
      />
    </span>
  )
}
