import { createRoot } from 'react-dom/client'
import { reportError } from '@/platform/report/report-error'
import { Application } from './application'
import './module.css'

/** In a file of its own, as it is the greater part: what the first page needs from a service is asked for before. */
export function drawModule(): void {
  const root = document.getElementById('root')
  if (!root) throw new Error('The page has no place for the module')
  createRoot(root, { onUncaughtError: reportError, onCaughtError: reportError }).render(<Application />)
}
