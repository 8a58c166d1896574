/*
 * Draws a full white page with the name it is given, a Vietnamese line saying the feature is
 * coming soon, and one button that asks the host to close the screen.
 */
import { actionCloseScreen } from '@/platform/host/native-methods'

/** Stands where a wing isn't part of this build. */
export function MissingWing({ name }: { name: string }) {
  return (
    <main className="flex size-full flex-col items-center justify-center gap-16 bg-white p-24 text-center">
      <h1 className="text-16 font-medium text-ink">{name}</h1>
      <p className="text-14 text-body">Tính năng này sẽ sớm ra mắt.</p>
      <button
        type="button"
        className="h-40 rounded-4 bg-brand px-24 text-14 font-bold text-white"
        onClick={() => void actionCloseScreen()}
      >
        Đóng
      </button>
    </main>
  )
}
