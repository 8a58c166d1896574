/*
 * What opens together comes in one file. Every wing stands on the shell, and none loads another.
 */

/** What the host opens most: all that these need of the common ground belongs to the shell. */
const firstPages = /\/grocery\/(entry\.tsx|\w+\/start\.ts|home\/home-page-v2\.tsx)$/

/** @type {import('rolldown').CodeSplittingGroup[]} */
export const chunks = [
  { debugName: 'shell', name: (id, modules) => (isInShell(id, modules) ? 'shell' : null) },
  { name: 'grocery', test: /grocery\/(entry\.tsx|\w+\/start\.ts)$/ },
  { name: 'home', test: /home-page-v2\.tsx$/ },
  // By rank, as they import each other.
  { name: 'common', test: /src\/(common|platform)\// },
  { debugName: 'lower wings', name: (id) => /src\/(address|wallet|care)\//.exec(id)?.[1] ?? null },
  { name: 'above-home', test: /(home-popups\.ts|widget-assistant\.tsx)$/ },
  { name: 'listing', test: /widget-product-listing\.tsx$/ },
  { name: 'shared', test: /grocery\/(core|shared)\// },
  { debugName: 'feature', name: (id) => /src\/(?:grocery\/)?(\w+)\//.exec(id)?.[1] ?? null },
]

/**
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 */
function isInShell(id, modules) {
  if (!/\/src\/(common|platform)\//.test(id)) return /\/src\/app\//.test(id)
  const users = new Set([id])
  for (const user of users) {
    if (firstPages.test(user)) return true
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) users.add(importer)
  }
  return false
}
