/*
 * Turns the height in the block's data into an empty box, where React takes the bare number as
 * pixels, with tracking switched off.
 */
import { int } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

const SpaceBlockData = record({ height: int('mobile') })

/** A gap between two blocks. */
const SpaceBlock = ({ data: { height } }: BlockProps<Of<typeof SpaceBlockData>>) => <div style={{ height }} />

export default eventBlock('space_block', SpaceBlockData, SpaceBlock, { isTracked: false })
