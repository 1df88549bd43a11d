import { cssColor, faded } from '../theme/palette'

export const ThinDivider = () => <hr style={{ height: 0.5, margin: 0, border: 0, background: cssColor(faded('white', 0.3)) }} />
