import { Domain } from '@/common/services/domain'
import { router } from '@/platform/navigation/router'

export const openCategory = (id: number) => router.showDelay(`${Domain.WEB_URL()}thuong-hieu/danh-muc/${id}`)
