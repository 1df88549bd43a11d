interface Size {
  width: number
  height: number
}
interface Spot {
  left: number
  top: number
}
export type Box = Spot & Size
/** The app's part of the window, with the insets that the phone keeps for itself. */
export interface Room extends Size {
  safeTop: number
  safeBottom: number
}

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))

const menuMargin = 8
/** Keeps a menu on the screen. An anchor nearer to the right edge is met by the menu's right edge. */
function menuSpot({ left, width }: Box, top: number, menu: Size, room: Room): Spot {
  const right = room.width - left - width
  const wanted = left > right ? left + width - menu.width : left
  return {
    left: clamp(wanted, menuMargin, room.width - menu.width - menuMargin),
    top: clamp(
      top,
      room.safeTop + menuMargin,
      Math.max(room.safeTop + menuMargin, room.height - room.safeBottom - menu.height - menuMargin),
    ),
  }
}

export type PlaceMenu = (anchor: Box, menu: Size, room: Room) => Spot

/** With its corner at the point that was pressed. */
export const placeAtPoint: PlaceMenu = (point, menu, room) => menuSpot(point, point.top, menu, room)

export const placeUnderButton: PlaceMenu = (button, menu, room) => menuSpot(button, button.top + button.height + 8, menu, room)

export const placeOverButton: PlaceMenu = (button, menu, room) => menuSpot(button, button.top - menu.height - 8, menu, room)

/** Above the message when there is room for it, else below. */
export const placeByMessage: PlaceMenu = (message, menu, room) => {
  const above = message.top - menu.height > room.safeTop
  const spot = menuSpot(message, message.top + message.height + 4, menu, room)
  return above ? { ...spot, top: message.top - menu.height - 4 } : spot
}

/** For messages that take the screen's whole width. */
export const placeInMiddle: PlaceMenu = (message, menu, room) => ({
  ...placeByMessage(message, menu, room),
  left: (room.width - menu.width) / 2,
})

const barHeight = 56
const tipGap = 10
const tipMargin = 16
/** A tip is placed above the middle of its icon, or below it if it would cover the page's top bar. */
export function placeTip(icon: Box, tip: Size, room: Room): Spot & { above: boolean; arrowLeft: number } {
  const over = icon.top - tip.height - tipGap
  const above = over > room.safeTop + barHeight
  const middle = icon.left + icon.width / 2
  const left = clamp(middle - tip.width / 2, tipMargin, room.width - tipMargin - tip.width)
  return { left, top: above ? over : icon.top + icon.height + tipGap, above, arrowLeft: middle - left }
}

/** On the preferred side of the mark, or on the other one where the panel would leave the screen. */
export function panelTop(mark: Box, height: number, gap: number, side: 'up' | 'down', room: Room) {
  const over = mark.top - gap - height
  const under = mark.top + mark.height + gap
  const wanted = side === 'down' ? (under + height > room.height ? over : under) : over < room.safeTop ? under : over
  return clamp(wanted, room.safeTop, Math.max(room.safeTop, room.height - height))
}
