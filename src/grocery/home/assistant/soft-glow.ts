/** Orange, green and violet light around what is white. */
export const softGlow = 'shadow-[-3px_-3px_10px_#f3a73666,3px_-1px_10px_#51b44866,0_4px_10px_#7b61ff66]'
