/** What to mind before the flight. */
export const ImportantNotes = ({ notes = [] }: { notes: readonly string[] | undefined }) =>
  notes.length > 0 && (
    <section className="rounded-8 bg-white pb-10 text-14 text-utility-ink">
      <h2 className="border-line border-b px-16 py-12 font-bold">Thông tin quan trọng trước giờ bay</h2>
      <ul className="list-disc px-16 pt-16 pl-32 leading-20 marker:text-faint">
        {notes.map((note) => (
          <li key={note} className="mb-8">
            {note}
          </li>
        ))}
      </ul>
    </section>
  )
