/*
 * Starts the sandbox in a fixed order: choices, then the answering of requests, then the page with
 * controls, phone and log. If the awaited step fails, nothing is drawn.
 */
import { createRoot } from 'react-dom/client'
import { answerRequests } from './answer-requests'
import { followChoices } from './choices'
import { Controls } from './controls'
import { LogView } from './log-view'
import { Phone } from './phone'
import './sandbox.css'

followChoices()
// The frame must not open before its requests are answered.
await answerRequests()

createRoot(document.getElementById('sandbox') as HTMLElement).render(
  <div className="flex h-dvh md:min-w-[1080px] bg-surface font-sans text-13 leading-18 text-body">
    <Controls />
    <Phone />
    <LogView />
  </div>,
)
