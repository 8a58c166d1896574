/** Loads the module anew, unless the browser would only show a page of its own that says there is no network. */
export async function reloadIfServed(): Promise<void> {
  if (await isServed()) location.reload()
}

async function isServed(): Promise<boolean> {
  try {
    return (await fetch(location.href, { method: 'HEAD', cache: 'no-store' })).ok
  } catch {
    return false
  }
}
