/*
 * Asks the marketplace's site for the banners of its home, through a client of its own instead of
 * the one for goods. The record translates the wire's names, such as Is_Active or Start_date, into
 * the field names used in the code. As each field is read by a maybe codec, callers have to handle
 * a banner without a picture, an address or dates. The query asks for active banners of one fixed
 * platform, and the position narrows it further.
 */
import { Domain } from '@/common/services/domain'
import { createClient } from '@/platform/http/client'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A banner of the marketplace's home. */
export const Banner = record({
  id: maybe.text('Id'),
  title: maybe.text('Title'),
  title1: maybe.text('Title1'),
  color: maybe.text('Color'),
  image: maybe.text('Image'),
  image1: maybe.text('Image1'),
  url: maybe.text('Url'),
  url1: maybe.text('Url1'),
  type: maybe.text('Type'),
  startDate: maybe.int('Start_date'),
  endDate: maybe.int('End_date'),
  isActive: maybe.int('Is_Active'),
  platform: maybe.int('Platform'),
  position: maybe.int('Position'),
  department: maybe.int('Department'),
  layout: maybe.int('Layout'),
  sortBy: maybe.int('Sort_by'),
  currentTime: maybe.int('Current_time'),
})
export type Banner = Of<typeof Banner>

// The web site answers everyone, without an envelope.
const client = createClient({ base: Domain.MOBILE_WEB_URL })

/** The banners of one place, or of all. */
export const getBanners = (position?: number) =>
  client.get('m/mob/home/banner-dc3', {
    query: { is_active: '1', platform: '2', position },
    as: or(strict.rows(Banner), []),
  })
