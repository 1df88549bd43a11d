// Plain icons: one shape each. The regular weight from 20 units on, the bold one below, the filled one for what is set or can be sent.
import { colour, icon, type Pictures, strokes } from '../kit.ts'

/**
 * For icons that should stay in the background, such as clearing a field or dragging a row.
 * Entries without a third argument take the default colour of `icon`. The main shell has a `quiet`
 * of its own with another value, so a change here does not reach the tabs.
 */
const quiet = '#9A97AE'
/**
 * Used for the small bold sign in `icons/` and for the large one at login, so that a gender keeps
 * its colour in both places.
 */
const male = '#8FB8FF'
/**
 * Paired with `male` in the same two places; the glyphs differ in weight, bold at 20 units and
 * regular at 36.
 */
const female = '#FF9EC7'
/**
 * Here the two places show different signs, the transgender one in `icons/` and the nonbinary one
 * at login, and the colour is what ties them together.
 */
const other = '#C9B8FF'

/** A twenty-sided die, seen on one of its faces. */
const die =
  'M128 24 218 76V180L128 232 38 180V76ZM128 76 180 166H76ZM128 24V76M38 76 128 76 218 76M38 180 76 166M218 180 180 166M128 232 76 166M128 232 180 166'

/**
 * `icon` takes a glyph name, a size and perhaps a colour; `strokes` takes a path drawn by hand.
 * These paths are centred on 128, like the glyphs of a 256-unit grid: the die runs from 24 to 232,
 * and the tips of the unfold arrows, 88 and 168 or 40 and 216, mirror each other. In the path with
 * two `solid` ovals, each arc ends 0.1 below its start, because SVG drops an arc that ends exactly
 * where it began. Pairs that replace each other, such as the collected and uncollected star, share
 * one size, so nothing shifts when they swap.
 */
export const pictures: Pictures = {
  'browse/browse_chat': icon('ph:chat-teardrop-dots-fill', 20),
  'browse/browse_play': strokes(die, 20, { weight: 14 }),

  'character/dream_filter': icon('ph:funnel-simple', 24),
  'character/dream_like': icon('ph:heart-fill', 24),

  'chat/chat_dream': icon('ph:moon-stars', 24),
  'chat/chat_more': icon('ph:dots-three-bold', 24),
  'chat/chat_message_backdating': icon('ph:rewind', 20),
  'chat/chat_message_continue': icon('ph:fast-forward', 20),
  'chat/chat_message_copy': icon('ph:copy', 20),
  'chat/chat_message_edit': icon('ph:pencil-simple', 20),
  'chat/chat_message_retract': icon('ph:arrow-u-up-left', 20),
  'chat/chat_message_retry': icon('ph:arrows-clockwise', 20),
  'chat/message_voice_play': icon('ph:play-fill', 16),

  'common/add': icon('ph:plus-bold', 20),
  'common/arrow_drop_up_rounded': icon('ph:caret-up-fill', 16),
  'common/calendar_icon': icon('ph:calendar-dots', 20),
  'common/download': icon('ph:download-simple', 24),
  'common/fold': icon('ph:caret-down-bold', 16),
  'common/input_delete': icon('ph:x-circle-fill', 20, quiet),
  'common/paint_style_switch_icon': icon('ph:swap-bold', 16),
  'common/pin_outlined': icon('ph:push-pin', 20),
  'common/unpin_outlined': icon('ph:push-pin-slash', 20),
  'common/question_notice': icon('ph:question-bold', 12),
  'common/search_grey': icon('ph:magnifying-glass', 20, quiet),
  'common/search_white': icon('ph:magnifying-glass', 24),
  'common/search_history_delete': icon('ph:trash', 20, quiet),
  'common/search_history_item_delete': icon('ph:x-bold', 12, quiet),
  'common/small_arrow_down': icon('ph:caret-down-bold', 16),
  'common/small_arrow_right': icon('ph:caret-right-bold', 12),
  'common/small_triangle_down': icon('ph:caret-down-fill', 16),
  'common/switch_icon': icon('ph:arrows-clockwise-bold', 16),

  'icons/icon_add': icon('ph:plus', 24),
  'icons/icon_add_box': icon('ph:plus-square', 24),
  'icons/icon_add_circle': icon('ph:plus-circle', 20),
  'icons/icon_arrow_down': icon('ph:caret-down-bold', 16),
  'icons/icon_arrow_left': icon('ph:caret-left', 24),
  'icons/icon_arrow_right': icon('ph:caret-right', 24),
  'icons/icon_check_circle': icon('ph:check-circle-fill', 16),
  'icons/icon_check_circle_outline': icon('ph:check-circle', 20),
  'icons/icon_circle_outlined': icon('ph:circle', 16),
  'icons/icon_close': icon('ph:x', 24),
  'icons/icon_close_circle': icon('ph:x-circle-fill', 16),
  'icons/icon_delete_filled': icon('ph:trash-fill', 24),
  'icons/icon_delete_outlined': icon('ph:trash', 20),
  'icons/icon_edit': icon('ph:pencil-simple', 18),
  'icons/icon_female': icon('ph:gender-female-bold', 20, female),
  'icons/icon_generating': icon('ph:sparkle-fill', 16, colour.gold),
  'icons/icon_help': icon('ph:question', 20),
  'icons/icon_help_filled': icon('ph:question-fill', 16, quiet),
  'icons/icon_link': icon('ph:link-simple-bold', 16),
  'icons/icon_list': icon('ph:list-bullets', 24),
  'icons/icon_male': icon('ph:gender-male-bold', 20, male),
  'icons/icon_radio_button_checked': icon('ph:radio-button-fill', 16),
  'icons/icon_scan': icon('ph:scan', 24),
  'icons/icon_send': icon('ph:paper-plane-right-fill', 24),
  'icons/icon_setting': icon('ph:gear-six', 24),
  'icons/icon_setting_filled': icon('ph:gear-six-fill', 16),
  'icons/icon_share': icon('ph:share-network', 24),
  'icons/icon_share_filled': icon('ph:share-fat-fill', 24),
  'icons/icon_star_filled': icon('ph:star-fill', 24),
  'icons/icon_transgender': icon('ph:gender-transgender-bold', 20, other),
  'icons/icon_unfold_less': strokes('M80 40 128 88 176 40M80 216 128 168 176 216', 16, { weight: 24 }),
  'icons/icon_unfold_more': strokes('M80 88 128 40 176 88M80 168 128 216 176 168', 16, { weight: 24 }),
  'icons/icon_warning': icon('ph:warning', 24),

  'login/icon_user_gender_female': icon('ph:gender-female', 36, female),
  'login/icon_user_gender_male': icon('ph:gender-male', 36, male),
  'login/icon_user_gender_other': icon('ph:gender-nonbinary', 36, other),

  'profile/group_management_action_icon': icon('ph:dots-three-vertical-bold', 20),
  'profile/group_management_icon': icon('ph:folder-simple-plus', 20),
  'profile/profile_add_icon': icon('ph:plus-bold', 16),
  'profile/profile_cell_drag_icon': icon('ph:dots-six-vertical-bold', 20, quiet),
  'profile/profile_cell_operation': icon('ph:dots-three-bold', 20),
  'profile/profile_collected_icon': icon('ph:star-fill', 20, colour.gold),
  'profile/profile_uncollected_icon': icon('ph:star', 20),
  'profile/profile_copy': icon('ph:copy-bold', 12, quiet),
  'profile/profile_discord': icon('ph:discord-logo', 24),
  'profile/profile_dream_like': icon('ph:heart-bold', 16),
  'profile/profile_group_private_icon': icon('ph:lock-simple-fill', 12, quiet),
  'profile/profile_more': icon('ph:dots-three-bold', 24),
  'profile/profile_popularity_count': icon('ph:fire-simple-fill', 16),
  'profile/profile_qq_outline': strokes(
    'M88 232C60 232 56 216 72 208 60 196 54 182 52 166 44 180 34 180 36 164 38 146 48 134 60 124V92C60 52 90 24 128 24S196 52 196 92V124C208 134 218 146 220 164 222 180 212 180 204 166 202 182 196 196 184 208 200 216 196 232 168 232 150 232 136 228 128 222 120 228 106 232 88 232ZM62 128C104 152 152 152 194 128',
    24,
    { solid: 'M100 80a12 16 0 1 1 0 .1ZM132 80a12 16 0 1 1 0 .1Z' },
  ),
  'profile/profile_sort_icon': icon('ph:sort-ascending-bold', 16),
  'profile/profile_take_photo': icon('ph:camera-fill', 20),
  'profile/props_about_icon': icon('ph:info', 24),
}
