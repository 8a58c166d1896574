/*
 * Asks the host once for the version and draws nothing until it answers, then shows the version
 * and, unless it is the latest, a button to the store.
 */
import { useEffect, useState } from 'react'
import { actionCheckIfAppVersionIsLatest, actionGotoStore } from '@/grocery/base/core/grocery-channel'

/** The app's version, and the way to a newer one. */
export function ProfileAppVersion() {
  const [version, setVersion] = useState<{ currentVersion: string; isLatest: boolean }>()
  useEffect(() => {
    // Without an answer the version stays empty and counts as not the latest, so the way to the
    // store is still offered.
    void actionCheckIfAppVersionIsLatest().then((answer) =>
      setVersion(answer ?? { currentVersion: '', isLatest: false }),
    )
  }, [])
  if (!version) return null
  const { currentVersion, isLatest } = version
  return (
    <div className="flex flex-col items-center gap-8 text-11 tracking-[0.4px] text-muted">
      <p>
        {isLatest ? 'Đang dùng bản mới nhất: ' : 'Phiên bản: '}
        {currentVersion}
      </p>
      {!isLatest && (
        <button
          type="button"
          onClick={() => void actionGotoStore()}
          className="relative text-info after:absolute after:-inset-8"
        >
          Cập nhật bản mới nhất
        </button>
      )}
    </div>
  )
}
