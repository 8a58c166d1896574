import { checkPermission } from '@/platform/device/permissions'
import { Cubit } from '@/platform/state/cubit'
import {
  changeNotificationConfigStatus,
  fetchNotificationConfig,
  type NotificationConfig,
  type NotificationItemConfig,
} from './notification-config-api'

interface SettingNotificationState {
  /** As the server last told it: a switch moves only with its answer. */
  config?: NotificationConfig
  isLoading: boolean
  hasFailed: boolean
}

export class SettingNotificationBloc extends Cubit<SettingNotificationState> {
  constructor() {
    super({ isLoading: true, hasFailed: false })
  }

  async fetch(): Promise<void> {
    this.emit({ isLoading: true, hasFailed: false })
    const answer = await fetchNotificationConfig()
    this.emit({ isLoading: false, hasFailed: !answer.ok, ...(answer.ok && { config: answer.value }) })
  }

  /**
   * Answers what kept the switch where it is. Nothing is sent while the phone allows no notifications and the server
   * has words to ask for them.
   */
  async changeStatus(
    touched: NotificationItemConfig,
    isOn: boolean,
  ): Promise<'failed' | 'notAllowed' | undefined> {
    const { config, isLoading } = this.state
    if (!config || isLoading) return undefined
    this.emit({ ...this.state, isLoading: true })
    const canAsk = config.allowNotificationTitle !== '' && config.allowNotificationMessage !== ''
    if (canAsk && (await checkPermission('notifications')) !== 'granted') {
      this.emit({ ...this.state, isLoading: false })
      return 'notAllowed'
    }
    const items = config.notificationSections.flatMap((section) => section.items)
    const place = items.findIndex(({ id, type }) => id === touched.id && type === touched.type)
    const answer = await changeNotificationConfigStatus(
      items.map((item, index) => (index === place ? { ...item, status: isOn ? 0 : 1 } : item)),
    )
    this.emit({ ...this.state, isLoading: false, ...(answer.ok && { config: answer.value }) })
    return answer.ok ? undefined : 'failed'
  }
}
