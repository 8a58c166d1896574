import { channel } from '../host/host'

declare module '../host/contract' {
  interface HostCalls {
    '/local_notifications initialize'(argument: { defaultIcon: string }): boolean
    '/local_notifications show'(argument: Shown): void
    '/local_notifications schedule'(argument: Shown & { millisecondsSinceEpoch: number }): void
  }
}

const native = channel('/local_notifications')

interface Shown {
  id: number
  title: string
  body: string
  /** Comes back when the notification is tapped. */
  payload: string
  /** How Android treats it. */
  platformSpecifics: object
}

interface Reminder {
  title: string
  body: string
  /** The link that the notification carries. */
  payload: string
  /** Milliseconds from now; without them it shows at once. */
  delay?: number
  /** A reminder replaces the last one with the same number. */
  id?: number
}

/** Puts a reminder among the phone's notifications. */
export async function showNotification({ title, body, payload, delay = 0, id = 0 }: Reminder): Promise<void> {
  void native.call('initialize', { defaultIcon: 'ic_launcher' })
  const content = { id, title, body }
  if (delay < 1) {
    await native.call('show', { ...content, platformSpecifics, payload })
    return
  }
  await native.call('schedule', {
    ...content,
    millisecondsSinceEpoch: Math.floor(Date.now() + delay),
    platformSpecifics: { ...platformSpecifics, allowWhileIdle: false },
    payload,
  })
}

// How Android treats the notification. The host's component reads every key.
const platformSpecifics = {
  icon: '',
  channelId: 'your other channel id',
  channelName: 'your other channel name',
  channelDescription: 'your other channel description',
  channelShowBadge: true,
  channelAction: 0,
  importance: 3,
  priority: 0,
  playSound: true,
  sound: '',
  enableVibration: true,
  vibrationPattern: 0,
  style: 0,
  styleInformation: { htmlFormatContent: false, htmlFormatTitle: false },
  groupKey: '',
  setAsGroupSummary: false,
  groupAlertBehavior: 0,
  autoCancel: true,
  ongoing: false,
  colorAlpha: 0,
  colorRed: 0,
  colorGreen: 0,
  colorBlue: 0,
  largeIcon: '',
  largeIconBitmapSource: 0,
  onlyAlertOnce: false,
  showProgress: false,
  maxProgress: 0,
  progress: 0,
  indeterminate: false,
  enableLights: false,
  ledColorAlpha: 0,
  ledColorRed: 0,
  ledColorGreen: 0,
  ledColorBlue: 0,
  ledOnMs: 0,
  ledOffMs: 0,
  ticker: '',
}
