// Draws the app's pictures. Run: npx node art/draw.ts
import { writeNames } from './names.ts'

writeNames()
