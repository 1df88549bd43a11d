import type { AssetName } from '../../ui/assetNames'

export interface InvitationGift {
  /** Which friend it is for, from 1 on. */
  friend: number
  size: 'small' | 'medium' | 'large'
  coins: number
}
const given: readonly Omit<InvitationGift, 'friend'>[] = [
  { size: 'medium', coins: 200 },
  { size: 'small', coins: 100 },
  { size: 'small', coins: 100 },
  { size: 'small', coins: 100 },
  { size: 'medium', coins: 200 },
  { size: 'medium', coins: 100 },
  { size: 'medium', coins: 100 },
  { size: 'small', coins: 100 },
  { size: 'small', coins: 200 },
  { size: 'large', coins: 400 },
]
const gifts: readonly InvitationGift[] = given.map((gift, place) => ({ ...gift, friend: place + 1 }))

/** In two rows: the first runs to the right, the second back to the left. */
export const giftsAsLaidOut = [...gifts.slice(0, 5), ...gifts.slice(5).reverse()]
export const giftPicture = ({ size }: InvitationGift): AssetName => `assets/images/invitation/invitation_gift_${size}.png`

/** How many of the ten parts of the line are complete. The turn between the rows counts as two. */
export const progressOf = (friends: number) => (friends > 5 ? friends : Math.max(0, friends - 1))
