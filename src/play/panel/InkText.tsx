import { OutlinedText } from '../../ui/text/OutlinedText'

const gold = '#f1bd58'
const ink = '#562a00'

interface InkTextProps {
  children: string
  /** Golden names matter most. */
  isGolden?: boolean
  size?: number
  weight?: number
}
/** Names on the parchment of the panels. */
export const InkText = ({ children, isGolden, size = 14, weight = 600 }: InkTextProps) => (
  <OutlinedText strokeColor={ink} strokeWidth={2} color={isGolden ? gold : 'white'} size={size} weight={weight} lineHeight={1.43}>
    {children}
  </OutlinedText>
)
