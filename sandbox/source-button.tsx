/**
 * A button that finds where a state is named in the raw source of its specimen, and asks the
 * development server to open the file at that line.
 */
interface SourceButtonProps {
  family: string
  state: string
}

/** Has the development server open a specimen in the editor. */
export const SourceButton = ({ family, state }: SourceButtonProps) => (
  <button
    type="button"
    aria-label={`Source of ${state}`}
    className="text-info"
    onClick={() => void openSource(family, state)}
  >
    Source
  </button>
)

const sources = import.meta.glob<string>('./specimens/**/*.tsx', { query: '?raw', import: 'default' })

async function openSource(family: string, state: string): Promise<void> {
  const path = `specimens/${family}.tsx`
  const lines = (await sources[`./${path}`]?.())?.split('\n') ?? []
  const line = lines.findIndex((text) => text.includes(`${state}:`) || text.includes(`'${state}'`))
  await fetch(`/__open-in-editor?file=${encodeURIComponent(`sandbox/${path}:${line + 1 || 1}`)}`)
}
