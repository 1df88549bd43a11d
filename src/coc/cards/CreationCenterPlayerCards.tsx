/** Where the cards that the user plays with are made. */
export default function CreationCenterPlayerCards() {
  return null
}
