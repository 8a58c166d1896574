/*
 * Builds the sample products of each sort from fixed rows of sku, name and price text.
 * sampleProducts picks the rows by category, and all products of a category share one picture.
 */
import { setting } from '@/platform/settings/setting'
import { Product } from '../delivery-records'
import type { Sort } from '../sort'

/* What the home shows to buyers whose address isn't known yet. */

const gas = [
  ['GAS120017', 'Gas Origin xám van ngang 12Kg', '453000'],
  ['GAS120029', 'Gas Petrolimex xám van ngang 12Kg', '473000'],
  ['GAS120020', 'Gas Origin xanh van shell 12Kg', '473000'],
  ['GAS120063', 'Gas Yes Gas xanh van ngang 12Kg', '453000'],
  ['GAS120018', 'Gas Origin xanh van VT 12Kg', '473000'],
] as const

const water = [
  ['NUOCB0001', 'Bình vòi Vihawa - Nước tinh khiết 20L', '48000'],
  ['NUOCT0001', 'Thùng nước khoáng Vĩnh Hảo 350 ml - Không ga', '88000'],
  ['NUOCB0003', 'Bình úp Vihawa - Nước tinh khiết 20L', '48000'],
  ['NUOCB0002', 'Bình vòi Vĩnh Hảo - Nước khoáng 20L', '63000'],
  ['NUOCB0004', 'Bình úp Vĩnh Hảo - Nước khoáng 20L', '63000'],
] as const

/**
 * The keys have to equal the sort's categories, because the picture is looked up by category. Both
 * settings are read once, when the module loads.
 */
const pictures = {
  gas: setting('pictures.gasBottle', 'https://static.zorvo.example/deliveries/gas-bottle.png'),
  'water-online': setting('pictures.waterBottle', 'https://static.zorvo.example/deliveries/water-bottle.png'),
}

/**
 * Any category but gas gets the water rows. Each call builds a new array.
 */
export const sampleProducts = ({ category }: Sort): readonly Product[] =>
  (category === 'gas' ? gas : water).map(([sku, name, priceText]) =>
    Product.make({ sku, name, priceText, image: pictures[category] }),
  )
