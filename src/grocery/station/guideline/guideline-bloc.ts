/*
 * Loads the introduction in one request and keeps its header, its items and an optional notice in
 * one state. The records above the class say how the JSON is read, and the handler moves the
 * status from 'loading' to 'loaded' or 'empty'. The notice is lengthened on its way into the
 * state, so whoever shows it needs no rule of its own.
 */
import { hasNotice, SnackBarEntity } from '@/grocery/base/core/change-station'
import type { Notice } from '@/grocery/base/core/notices'
import { getStationData } from '@/grocery/base/station/get-station-data'
import { toNotice } from '@/grocery/base/ui/to-notice'
import { list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Bloc, type Handlers } from '@/platform/state/bloc'

const GuidelineEntity = record({
  imageUrl: text('image_url'),
  title: text(),
  /** HTML. */
  description: text(),
  iconInline: text('icon_inline'),
})
export type GuidelineEntity = Of<typeof GuidelineEntity>

const IntroductionStation = record({
  header: one(record({ imageUrl: text('image_url'), title: text() })),
  contents: list(GuidelineEntity),
  toast: one(SnackBarEntity, 'toast_message'),
})

export interface GuidelineState {
  /**
   * 'empty' stands for a failed request. An answer without items is still 'loaded', with contents
   * of length 0.
   */
  status: 'init' | 'loading' | 'loaded' | 'empty'
  header: { imageUrl: string; title: string }
  contents: readonly GuidelineEntity[]
  /** What the page that lists the stations says when it opens. */
  snackBar?: Notice | undefined
}

/** How one shops with a pickup station, as the server explains it. */
export class GuidelineBloc extends Bloc<{ kind: 'GetOGGuidelineEvent' }, GuidelineState> {
  protected override readonly queued = true

  constructor() {
    super({ status: 'init', header: { imageUrl: '', title: '' }, contents: [] })
  }

  protected override readonly on: Handlers<{ kind: 'GetOGGuidelineEvent' }> = {
    GetOGGuidelineEvent: async () => {
      // Header and items stay in the state during a reload, so readers should go by the status and
      // not by whether contents are there.
      this.emit({ ...this.state, status: 'loading' })
      const answer = await getStationData('/config/introduction', {}, IntroductionStation)
      if (!answer.ok) return this.emit({ ...this.state, status: 'empty' })
      const { header, contents, toast } = answer.value
      // Built whole and not spread over the old state, so a notice from an earlier load is dropped
      // when the new answer has none. A notice of 1000 milliseconds goes in as 2000.
      this.emit({
        status: 'loaded',
        header,
        contents,
        snackBar: hasNotice(toast) ? readable(toNotice(toast)) : undefined,
      })
    },
  }
}

/** Nobody reads a message that is gone at once. */
const readable = ({ duration = 0, ...notice }: Notice): Notice => ({
  ...notice,
  duration: Math.max(duration, 2000),
})
