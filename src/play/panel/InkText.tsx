import { ThemedText } from '../../ui/text/ThemedText'

interface InkTextProps {
  children: string
  /** Important names are red. */
  isRed?: boolean
  size?: number
}
/** Names on the parchment of the panels. */
export const InkText = ({ children, isRed, size = 14 }: InkTextProps) => (
  <ThemedText color={isRed ? '#a0330e' : '#562a00'} size={size} weight={600} lineHeight={1.43}>
    {children}
  </ThemedText>
)
