// The cards of investigators and adventurers, and the steps in which they are made.
import { box, colour, disc, fill, frame, glyph, icon, line, notched, Paper, type Picture, type Pictures, rule, star } from '../kit.ts'
import { knob, medal, plate, pointed } from '../relics.ts'
import { ranges, sky, street } from '../scenes.ts'

/**
 * Needed in `strip`, whose pictures are finished with `stretched()`: the thin inner line keeps its
 * width whatever size the field is given.
 */
const steady = 'vector-effect="non-scaling-stroke"'
/**
 * These three paints reach the gender pictures through the loop below. The unselected button is
 * the exception, since `gendered` draws its sign in grey.
 */
const male = '#8FB8FF'
const female = '#FF9EC7'
const other = '#C9B8FF'

/**
 * One entry makes two pictures, a medal and a small sign. The keys become part of the pictures'
 * names, so renaming one here renames what is exported.
 */
const attributes: Record<string, string> = {
  strength: 'game-icons:biceps',
  constitution: 'game-icons:heart-beats',
  size: 'game-icons:body-height',
  dexterity: 'game-icons:run',
  appearance: 'ph:mask-happy-fill',
  intelligence: 'game-icons:brain',
  power: 'ph:lightning-fill',
  education: 'game-icons:graduate-cap',
  luck: 'ph:clover-fill',
}

/**
 * Binds the values first and draws later, when the returned function is called. `of` is the pair
 * of colours for the medal; where it is left out, as for the attributes, `medal` receives
 * undefined and settles the colours itself.
 */
const coin = (size: number, name: string, of?: [string, string]) => (): Picture => {
  const p = new Paper(size, size)
  return p.add(medal(p, size, name, of)).done()
}

/**
 * Puts the size first, as `coin` does, while `icon` wants the name first. Both are plain arguments
 * of the call, so mind the order when replacing one helper with the other.
 */
const sign = (size: number, name: string, paint: string) => icon(name, size, paint)

/** A dark panel in a gold frame. `rows` are thin lines between its entries. */
function panel(w: number, h: number, rows: number[] = [], inset = 20): () => Picture {
  // `rows` holds heights measured from the top, one fewer than the entries they part. The
  // attributes panel passes 12 + row * 56, that is 68 to 460, eight lines for nine entries; the
  // fate panel passes 70 to 310, five lines for six. An empty list leaves a plain panel.
  return () => {
    const p = new Paper(w, h)
    // The glow's height is half the panel's but at most 120, so the panels of 528 and 380 both get
    // 120 and only one lower than 240 gets less. The row lines are thin boxes and not strokes,
    // filled with a gradient that fades out at both ends; with the inset of 20 they run from 20 to
    // 325 on a width of 345. The frame goes on last, over everything else.
    return p
      .add(
        fill(notched(0.5, 0.5, w - 1, h - 1, 11), p.down('#241B58', '#161132', '#0F0C22')),
        p.glow(w / 2, 0, w * 0.5, '#7A5CFF', 0.3, Math.min(120, h * 0.5)),
        ...rows.map((y) =>
          fill(
            box(inset, y, w - 2 * inset, 0.8),
            p.linear(
              [
                [0, colour.gold, 0],
                [0.5, colour.gold, 0.4],
                [1, colour.gold, 0],
              ],
              [0, 0, 1, 0],
            ),
          ),
        ),
        frame(p, 0, 0, w, h, 11),
      )
      .done()
  }
}

/** A field or a button that may be stretched. */
function strip(w: number, h: number, [top, bottom]: [string, string], strong = true): () => Picture {
  return () => {
    const p = new Paper(w, h)
    // The corner cut is a quarter of the height but at most 8. A height of 36 would give 9 and is
    // held to 8; only strips lower than 32 get smaller corners, which keeps the two cuts on one
    // side from meeting.
    const r = Math.min(8, h / 4)
    // `strong` is handed on to `plate`; the input fields and the unselected option pass false. The
    // inner line lies 3 units inside the plate's edge and uses the same corner cut.
    return p
      .add(
        plate(p, notched(0.5, 0.5, w - 1, h - 1, r), [top, bottom], strong),
        line(notched(3.5, 3.5, w - 7, h - 7, r), colour.gold, 0.5, `${steady} opacity=".35"`),
      )
      .stretched()
  }
}

/**
 * Both states have the same outline and the same place for the sign, so choosing one moves
 * nothing. `paint` colours the glow and the sign only when selected. The empty string stands in
 * for the glow otherwise and adds nothing to the drawing.
 */
const gendered = (name: string, paint: string, selected: boolean) => (): Picture => {
  const p = new Paper(72, 72)
  return p
    .add(
      fill(notched(0.5, 0.5, 71, 71, 8), selected ? p.down('#5B47CC', '#2A1F78') : '#171430'),
      selected ? p.glow(36, 36, 38, paint, 0.45) : '',
      line(notched(0.75, 0.75, 70.5, 70.5, 8), selected ? p.gold() : colour.outline, selected ? 1.5 : 1),
      glyph(name, 18, 18, 36, selected ? paint : '#7A778C'),
    )
    .done()
}

const genders: Pictures = {}
// `as const` makes the rows fixed tuples, so that the three parts can be taken apart with their
// own types and not as members of a loose string array.
for (const [name, glyphName, paint] of [
  ['male', 'ph:gender-male-bold', male],
  ['female', 'ph:gender-female-bold', female],
  ['other', 'ph:gender-nonbinary-bold', other],
] as const) {
  // Each gender gives four pictures: the two states of the button and plain signs of 16 and 12
  // units. The name is built into all four keys, so a new row here adds the whole set.
  genders[`player_card/player_card_coc_profile_gender_${name}_selected`] = gendered(glyphName, paint, true)
  genders[`player_card/player_card_coc_profile_gender_${name}_unselected`] = gendered(glyphName, paint, false)
  genders[`player_card/player_card_gender_${name}`] = icon(glyphName, 16, paint)
  genders[`player_card/player_card_coc_overview_gender_${name}`] = icon(glyphName, 12, paint)
}

const marks: Pictures = {}
// The table's key becomes the end of the picture's name and its value the glyph, which both
// pictures of an attribute share.
for (const [name, glyphName] of Object.entries(attributes)) {
  // The strength picture has been spelled so since its first release.
  marks[`player_card/player_card_coc_attributes_${name === 'strength' ? 'stength' : name}`] = coin(40, glyphName)
  // Takes the attribute's name unchanged; only the medal's key has the special spelling. The two
  // keys for strength therefore differ, and code that looks them up must not derive one from the
  // other.
  marks[`player_card/player_card_coc_overview_${name}`] = sign(16, glyphName, colour.amber)
}

/**
 * A border without a filling, so whatever lies beneath shows through. `inner` is the distance of
 * the thin second line from the edge: 5 by default, and 4.5 for the avatar of 96, where the line's
 * box is 96 - 9 = 87 wide.
 */
const square =
  (size: number, inner = 5) =>
  (): Picture => {
    const p = new Paper(size, size)
    // The middle of each side, where a star goes. The stars stand 4 from the edge with a radius of
    // 4, so their points just touch the edge of the sheet at any size.
    const c = size / 2
    return p
      .add(
        line(notched(1, 1, size - 2, size - 2, 9), p.gold(), 2),
        line(notched(inner, inner, size - 2 * inner, size - 2 * inner, 7), colour.gold, 0.6, 'opacity=".7"'),
        fill(star(c, 4, 4, 0.2) + star(c, size - 4, 4, 0.2) + star(4, c, 4, 0.2) + star(size - 4, c, 4, 0.2), p.gold()),
      )
      .done()
  }

/**
 * The generated entries come first; a key written out below that matched one of them would take
 * its place.
 */
export const pictures: Pictures = {
  ...marks,
  ...genders,

  // An adventurer's six abilities
  'player_card/character_card_constitution': sign(24, 'game-icons:heart-beats', '#FF8A9A'),
  'player_card/character_card_intelligence': sign(24, 'game-icons:brain', '#B89CFF'),
  'player_card/character_card_strength': sign(24, 'game-icons:biceps', '#FFA866'),
  'player_card/character_card_wisdom': sign(24, 'game-icons:owl', '#8FD0FF'),
  'player_card/character_card_dexterity': sign(24, 'game-icons:run', '#8FE8B0'),
  'player_card/character_card_charisma': sign(24, 'ph:crown-fill', '#FFE080'),

  // What follows from the attributes
  'player_card/player_card_coc_fate_hp': coin(40, 'ph:heart-fill', ['#8A2440', '#2E0C1E']),
  'player_card/player_card_coc_fate_mp': coin(40, 'ph:drop-fill', ['#2C50B8', '#0E1A48']),
  'player_card/player_card_coc_fate_san': coin(40, 'ph:eye-fill', ['#6A3CB8', '#20104A']),
  'player_card/player_card_coc_fate_db': coin(40, 'ph:hand-fist-fill', ['#9A4A20', '#34140C']),
  'player_card/player_card_coc_fate_build': coin(40, 'ph:barbell-fill', ['#3E6A5A', '#10261E']),
  'player_card/player_card_coc_fate_mov': coin(40, 'ph:footprints-fill', ['#2E6A80', '#0C2430']),

  // The steps
  'player_card/player_card_coc_creation_bg': () => {
    // The street is drawn before the fade, so it sinks into the dark with the sky. The fade covers
    // the lower part, from 520 to 520 + 332 = 852, the full height; a change of the sheet's height
    // must be carried into that box.
    const p = new Paper(393, 852)
    return p
      .add(
        sky(p, 780, { mist: 0.6, count: 0 }),
        p.glow(196, 120, 240, '#7A5CFF', 0.35, 170),
        street(6, 393, 852, 150, '#0D0A20'),
        fill(
          box(0, 520, 393, 332),
          p.linear([
            [0, '#0A0A0E', 0],
            [1, '#0A0A0E', 0.9],
          ]),
        ),
      )
      .painted(2, 0.85)
  },
  'player_card/player_card_coc_creation_back': () => {
    const p = new Paper(28, 28)
    return p.add(knob(p, 28, 'ph:caret-left-bold', 0.5)).done()
  },
  'player_card/player_card_coc_creation_close': () => {
    const p = new Paper(28, 28)
    return p.add(knob(p, 28, 'ph:x-bold', 0.46)).done()
  },
  'player_card/player_card_indicator_track': () => {
    // The line is a box one unit high, from 9.5 to 10.5, so its middle is at 10, level with the
    // centres of the three indicator marks. Its gradient runs from left to right and belongs to
    // the box, so the ends still fade when the track is stretched.
    const p = new Paper(164, 20)
    return p
      .add(
        fill(
          box(0, 9.5, 164, 1),
          p.linear(
            [
              [0, colour.gold, 0.2],
              [0.5, colour.gold, 0.8],
              [1, colour.gold, 0.2],
            ],
            [0, 0, 1, 0],
          ),
        ),
      )
      .stretched()
  },
  'player_card/player_card_indicator_done': () => {
    // The done, doing and undone marks share a sheet of 20 centred on 10 and can replace one
    // another without shifting. Done and doing have a disc of radius 7, undone a smaller one of 5.
    const p = new Paper(20, 20)
    return p
      .add(
        fill(disc(10, 10, 7), p.gold()),
        line('M6.800 10.200 9.200 12.600 13.400 7.900', '#3A2110', 1.8, 'stroke-linecap="round" stroke-linejoin="round"'),
      )
      .done()
  },
  'player_card/player_card_indicator_doing': () => {
    // The glow fills the sheet to its edge and must come first, or it would wash over the disc and
    // the star.
    const p = new Paper(20, 20)
    return p
      .add(
        p.glow(10, 10, 10, colour.gold, 0.8),
        fill(disc(10, 10, 7), '#2A1F78'),
        line(disc(10, 10, 7), p.gold(), 1.2),
        fill(star(10, 10, 6, 0.2), colour.moon),
      )
      .done()
  },
  'player_card/player_card_indicator_undone': () => {
    const p = new Paper(20, 20)
    return p.add(fill(disc(10, 10, 5), '#171430'), line(disc(10, 10, 5), colour.mist, 1, 'opacity=".5"')).done()
  },
  'player_card/player_card_coc_creation_bottom_btn': strip(300, 40, ['#7C64F5', '#3B2BA6']),
  'player_card/player_card_coc_creation_btn': strip(129, 36, ['#5B47CC', '#2A1F78']),
  'player_card/player_card_coc_creation_attributes_bg': panel(
    345,
    528,
    [1, 2, 3, 4, 5, 6, 7, 8].map((row) => 12 + row * 56),
  ),
  'player_card/player_card_coc_creation_fate_bg': panel(
    345,
    380,
    [1, 2, 3, 4, 5].map((row) => 10 + row * 60),
  ),
  'player_card/player_card_coc_creation_skill_point_bg': strip(345, 528, ['#241B58', '#0F0C22']),
  'player_card/player_card_coc_creation_input_bg': strip(345, 128, ['#1B1638', '#131026'], false),
  'player_card/player_card_coc_creation_input_long': strip(329, 44, ['#1B1638', '#131026'], false),
  'player_card/player_card_coc_creation_input_normal': strip(220, 40, ['#1B1638', '#131026'], false),
  'player_card/player_card_coc_creation_option_selected': strip(116, 36, ['#6C50FF', '#3B2E9B']),
  'player_card/player_card_coc_creation_option_unselected': strip(116, 36, ['#26204A', '#181430'], false),
  'player_card/player_card_coc_creation_notice': () => {
    // The ground fades to nothing at the left and the right, so the band has no visible ends. The
    // two rules are 5 from the top and 5 from the bottom (86 - 5 = 81) and centred on half the
    // width.
    const p = new Paper(361, 86)
    return p
      .add(
        fill(
          box(0, 0, 361, 86),
          p.linear(
            [
              [0, '#3B2E9B', 0],
              [0.5, '#3B2E9B', 0.6],
              [1, '#3B2E9B', 0],
            ],
            [0, 0, 1, 0],
          ),
        ),
        rule(p, 180.5, 5, 176, 4),
        rule(p, 180.5, 81, 176, 4),
      )
      .stretched()
  },
  'player_card/player_card_coc_creation_subtitle_left': () => {
    // The line grows stronger towards the right, where the dot and the star close it off beside
    // the title.
    const p = new Paper(64, 12)
    const fade = p.linear(
      [
        [0, colour.gold, 0],
        [1, colour.gold, 0.9],
      ],
      [0, 0, 1, 0],
    )
    return p.add(fill(box(0, 5.5, 46, 1), fade), fill(star(55, 6, 6, 0.18) + disc(47, 6, 1.2), colour.gold)).done()
  },
  'player_card/player_card_coc_creation_subtitle_right': () => {
    // The mirror image of the left ornament on the same 64 units: the star moves from 55 to 64 -
    // 55 = 9, the dot from 47 to 17, and the line from 0-46 to 18-64. The fade is turned round as
    // well. A change to one side must be mirrored in the other.
    const p = new Paper(64, 12)
    const fade = p.linear(
      [
        [0, colour.gold, 0.9],
        [1, colour.gold, 0],
      ],
      [0, 0, 1, 0],
    )
    return p.add(fill(box(18, 5.5, 46, 1), fade), fill(star(9, 6, 6, 0.18) + disc(17, 6, 1.2), colour.gold)).done()
  },
  'player_card/player_card_coc_creation_dice': sign(20, 'game-icons:perspective-dice-six-faces-random', colour.amber),
  'player_card/player_card_coc_creation_roll': sign(16, 'ph:arrows-clockwise-bold', colour.amber),
  'player_card/player_card_coc_creation_add': sign(24, 'ph:plus-circle-fill', colour.amber),
  'player_card/player_card_coc_creation_minus': sign(24, 'ph:minus-circle-fill', '#A99BE8'),
  'player_card/player_card_coc_creation_exclamation_mark': sign(16, 'ph:info', '#B7B2CC'),
  'player_card/player_card_coc_creation_question_mark': sign(16, 'ph:question', '#B7B2CC'),
  'player_card/player_card_coc_creation_equipment_icon': sign(20, 'ph:backpack-fill', colour.amber),
  'player_card/player_card_coc_equipment_delete_icon': sign(20, 'ph:trash', '#9A97AE'),
  'player_card/player_card_coc_profile_avatar_add_border': square(120),
  'player_card/player_card_coc_profile_avatar_add': () => {
    // Made to go with the border from `square(120)`, which is a picture of its own. That border's
    // stroke covers the outer 2 units, and the ground here begins at 2, so they meet without
    // overlapping.
    const p = new Paper(120, 120)
    // Head and shoulders are one path with one opacity. The head ends at 63 and the shoulders
    // start at 67, which leaves a gap between them. The plus is centred on its disc at 92, 92 and
    // reaches 5.5 each way.
    return p
      .add(
        fill(notched(2, 2, 116, 116, 9), p.down('#241B58', '#120E2E')),
        fill(`${disc(60, 46, 17)}M26 100C26 76 42 67 60 67S94 76 94 100Z`, p.violet(), 'opacity=".55"'),
        fill(disc(92, 92, 12), p.down('#8C74FF', colour.accent, '#4732C4')),
        line('M92 86.500V97.500M86.500 92H97.500', colour.white, 2.2, 'stroke-linecap="round"'),
      )
      .done()
  },

  // The review
  'player_card/player_card_coc_avatar': square(96, 4.5),
  'player_card/player_card_coc_creation_review_edit': () => {
    const p = new Paper(16, 16)
    // The dark disc fills the sheet and lets a little of what lies beneath through. The pencil
    // starts at 3 and is 10 wide, so it is centred on 8.
    return p.add(fill(disc(8, 8, 8), '#120E2E', 'opacity=".78"'), glyph('ph:pencil-simple-fill', 3, 3, 10, colour.gold)).done()
  },
  'player_card/player_card_coc_creation_review_effects': sign(20, 'ph:sparkle-fill', colour.amber),
  'player_card/player_card_coc_creation_review_costs': sign(20, 'ph:drop-fill', '#FF7286'),
  'player_card/player_card_credit_rating_one_poor': coin(40, 'game-icons:bindle', ['#4A4458', '#18141F']),
  'player_card/player_card_credit_rating_poor': coin(40, 'ph:coin-fill', ['#5A4A3A', '#1E1612']),
  'player_card/player_card_credit_rating_average': coin(40, 'ph:coins-fill', ['#3E5A7A', '#101C2E']),
  'player_card/player_card_credit_rating_wealthy': coin(40, 'game-icons:cut-diamond', ['#3B2E9B', '#140F34']),
  'player_card/player_card_credit_rating_billionaire': coin(40, 'ph:crown-fill', ['#8A2A6A', '#2A0C2A']),

  // The finished cards
  'player_card/player_card_overview_bg': () => {
    // Sky, hills and fade are laid in that order, so the fade darkens both. It runs from 430 to
    // 852, the bottom of the sheet, and must end there if the height is changed.
    const p = new Paper(393, 852)
    return p
      .add(
        sky(p, 36, { mist: 0.55, count: 0 }),
        ranges(p, 12, 640, 800, ['#2A2068', '#1B1548', '#100C2C'], 50, 30),
        fill(
          box(0, 430, 393, 422),
          p.linear([
            [0, '#0A0A0E', 0],
            [1, '#0A0A0E', 0.92],
          ]),
        ),
      )
      .painted(2, 0.85)
  },
  'player_card/player_card_coc_overview_bg': () => {
    const p = new Paper(361, 248)
    // The glow has its centre near the upper left corner and a radius of 190, far beyond the
    // card's edge, so it is clipped to the notched outline. The divider fades at both ends through
    // the last two digits of its colours, which are the alpha: 00, 88, about half, and 00 again.
    // It is 0.8 wide from 232.5, which puts the star's x at 232.9.
    return p
      .add(
        fill(notched(0.5, 0.5, 360, 247, 11), p.down('#2A2066', '#171238', '#100D26')),
        p.within(notched(0.5, 0.5, 360, 247, 11), p.glow(60, 30, 190, '#7A5CFF', 0.4, 110)),
        fill(box(232.5, 18, 0.8, 212), p.down('#FFE57000', '#FFE57088', '#FFE57000')),
        fill(star(232.9, 124, 5), colour.gold),
        frame(p, 0, 0, 361, 248, 11),
      )
      .done()
  },
  'player_card/player_card_coc_overview_skills_bg': strip(208, 88, ['#1D1840', '#131028'], false),
  'player_card/player_card_dnd_overview_bg': () => {
    const p = new Paper(361, 376)
    // The large die is only a watermark: an opacity of .09 is written into the first `<g ` of its
    // markup. It lies above the ground and below the frame, so the gold edge stays clear.
    return p
      .add(
        fill(notched(0.5, 0.5, 360, 375, 12), p.down('#33277F', '#1A1442', '#0F0C24')),
        glyph('game-icons:dice-twenty-faces-twenty', 92, 96, 176, '#8C74FF').replace('<g ', '<g opacity=".09" '),
        frame(p, 0, 0, 361, 376, 12),
      )
      .done()
  },
  'player_card/player_card_dnd_overview_title_bg': () => {
    // The rule and the pointed outline share the centre 138, 9.5, half of the sheet each way: the
    // outline runs from 112 to 164 and from 3 to 16. Move them together.
    const p = new Paper(276, 19)
    return p.add(rule(p, 138, 9.5, 136, 5), line(pointed(112, 3, 52, 13, 8), colour.gold, 0.6, 'opacity=".5"')).done()
  },
  'player_card/player_card_overview_equipment_icon': sign(14, 'ph:backpack-fill', colour.amber),
  'player_card/player_card_overview_equipment_floating_icon': sign(20, 'ph:backpack-fill', colour.amber),
  'player_card/player_card_overview_equipment_floating_effects': sign(20, 'ph:sparkle-fill', '#C98A2E'),
  'player_card/player_card_overview_equipment_floating_costs': sign(20, 'ph:drop-fill', '#E0566A'),
}
