import { useState } from 'react'

/** A page with state of its own, to see what closed pages leave behind. */
export function UpperPage() {
  const [reviews] = useState(() => Array.from({ length: 200 }, (_, id) => ({ id, text: `Đánh giá ${id}` })))
  return (
    <main className="size-full overflow-y-auto bg-white">
      {reviews.map(({ id, text }) => (
        <p key={id} className="p-16 text-14">
          {text}
        </p>
      ))}
    </main>
  )
}
