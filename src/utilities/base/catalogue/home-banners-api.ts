import { Domain } from '@/common/services/domain'
import { createClient } from '@/platform/http/client'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A banner of the marketplace's home. */
export const Banner = record({
  id: strict.text('Id'),
  title: strict.text('Title'),
  title1: strict.text('Title1'),
  color: strict.text('Color'),
  image: strict.text('Image'),
  image1: strict.text('Image1'),
  url: strict.text('Url'),
  url1: strict.text('Url1'),
  type: strict.text('Type'),
  startDate: strict.int('Start_date'),
  endDate: strict.int('End_date'),
  isActive: strict.int('Is_Active'),
  platform: strict.int('Platform'),
  position: strict.int('Position'),
  department: strict.int('Department'),
  layout: strict.int('Layout'),
  sortBy: strict.int('Sort_by'),
  currentTime: strict.int('Current_time'),
})
export type Banner = Of<typeof Banner>

// The web site answers everyone, without an envelope.
const client = createClient({ base: Domain.MOBILE_WEB_URL })

/** The banners of one place, or of all. */
export const getBanners = (position?: number) =>
  client.get('m/mob/home/banner-dc3', {
    query: { is_active: '1', platform: '2', position },
    as: or(strict.list(Banner), []),
  })
