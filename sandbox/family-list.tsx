/*
 * Narrows the names by the words typed, then groups the rest under the part before the first
 * slash, each linking to its own family.
 */
import { useState } from 'react'

/** Leads to each family of specimens, by wing. */
export function FamilyList({ names }: { names: readonly string[] }) {
  const [search, setSearch] = useState('')
  // An empty search gives one empty word, which every name includes, so the whole list shows.
  const words = search.toLowerCase().split(/\s+/)
  // All words must occur, in any order and anywhere in the name, its wing included. Names are
  // expected in lower case, as only the search is lowered.
  const found = names.filter((name) => words.every((word) => name.includes(word)))
  const wings = [...new Set(found.map((name) => name.split('/')[0]))]

  return (
    <nav className="w-200 shrink-0 overflow-y-auto bg-white p-12 text-12">
      <input
        type="search"
        aria-label="Search the families"
        placeholder="Search"
        className="mb-8 h-32 w-full rounded-4 border border-line-strong px-8"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      <a href="?" className="block py-4 text-info">
        all
      </a>
      {wings.map((wing) => (
        <section key={wing}>
          <h2 className="mt-12 font-medium text-muted">{wing}</h2>
          {found
            .filter((name) => name.startsWith(`${wing}/`))
            .map((name) => (
              <a key={name} href={`?family=${name}`} className="block py-4 text-info">
                {name.slice(name.indexOf('/') + 1)}
              </a>
            ))}
        </section>
      ))}
    </nav>
  )
}
