/*
 * Shows the sections of a brand page with products, with a source that fails and with missing
 * data, and then the loading states of the brand list. Sections are parsed from raw records, and
 * they share one colour and one reload signal.
 */
import { BrandInfo, BrandSection } from '@/events/brands/brand-api'
import { BrandBanner, BrandFooter } from '@/events/brands/home/brand-banner'
import { CategorySection } from '@/events/brands/home/category-section'
import { SliderSection } from '@/events/brands/home/slider-section'
import { BrandsLoading } from '@/events/brands/list/brands-loading'
import { CategoryBar } from '@/events/brands/list/category-bar'
import { Signal } from '@/platform/state/signal'

const color = '#0b5fa5'
/**
 * Shared by every section here, and nothing in these specimens fires it.
 */
const reloaded = new Signal()
/**
 * A given source replaces the default as a whole and isn't merged with it, so { url: 'nowhere' }
 * leaves the section without a query.
 */
const section = (category: object, source: object = { query: 'list=best' }) =>
  BrandSection.read({ category_data: category, query_data: source })

/**
 * Both category bars get undefined categories; passing onRetry is what tells a failed load from
 * one still under way.
 */
export default {
  'Products in a strip': (
    <SliderSection section={section({ title: 'Bán chạy nhất' })} place={0} {...{ color, reloaded }} />
  ),
  'A strip that can’t be loaded': (
    <SliderSection
      section={section({ title: 'Mới về' }, { url: 'nowhere' })}
      place={1}
      {...{ color, reloaded }}
    />
  ),
  'Products in a grid': (
    <CategorySection section={section({ title: 'Âm thanh', categories: [] })} {...{ color, reloaded }} />
  ),
  'A brand without pictures': (
    <>
      <BrandBanner info={BrandInfo.read({ name: 'Một thương hiệu có tên rất dài' })} />
      <BrandFooter info={BrandInfo.read({})} color={color} />
    </>
  ),
  'Categories that are being loaded': <CategoryBar categories={undefined} />,
  "Categories that couldn't be loaded": <CategoryBar categories={undefined} onRetry={() => {}} />,
  'Brands that are being loaded': <BrandsLoading />,
}
