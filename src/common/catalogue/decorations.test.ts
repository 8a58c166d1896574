/*
 * Checks how the catalogue's records read and write JSON: missing fields come back as defaults,
 * and wrong kinds of values are either converted or refused.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { EventBannerEntity, EventBannerItem, EventMainBanner } from './event-banner'
import { BottomBadge, TrackingInfo } from './product-decorations'

test('decorations are written as they were read', () => {
  const tracking =
    '{"position":3,"product_type":"3","slot_id":0,"category_group_id":8,"is_promotion_active":true,"sort_type":""}'
  // Sends product_type as the number 3 and leaves out slot_id and sort_type. Writing must still
  // give the full text, with "3", 0 and an empty text, in the record's order of fields.
  const sent = parseJson(
    tracking.replace('"3"', '3').replace('"slot_id":0,', '').replace(',"sort_type":""', ''),
  )
  expect(writeJson(TrackingInfo.write(TrackingInfo.read(sent)))).toBe(tracking)

  const banner =
    '{"desktop":"","desktop_height":0,"desktop_width":0,"mobile":"https://p.example/m.png","mobile_height":120,' +
    '"mobile_width":343,"title":"Hội sách"}'
  // Without the desktop fields, which must be written as an empty text and zeros.
  const narrow = {
    mobile: 'https://p.example/m.png',
    mobile_height: 120,
    mobile_width: 343,
    title: 'Hội sách',
  }
  expect(writeJson(EventMainBanner.write(EventMainBanner.read(narrow)))).toBe(banner)
})

test('only the sale events may send other kinds of values', () => {
  expect(EventBannerEntity.read({ type: 5 })).toEqual({ type: '5', image: '' })
  expect(EventBannerItem.read({ bannerUrl: 'a' })).toEqual({ id: 0, index: 0, bannerUrl: 'a' })
  // A text of digits is no number to a strict field, and the error must name the field.
  expect(() => EventBannerItem.read({ id: '5' })).toThrow('id')
  expect(() => TrackingInfo.read({ position: '5' })).toThrow('position')
  expect(() => BottomBadge.read({ text: 5 })).toThrow('text')
})
