/*
 * Plays a story in chapters with two clients of one account: a Tablet that speaks to the socket
 * directly and sets up progress fast, and a Phone that works the real page. A typical test lets
 * the tablet begin and solve chapters, opens the phone, disturbs the network or the replies, and
 * then compares three records: the back end's current chapter (place), the number of chapter
 * openings in the story (begun) and the progress requests sent by the phone's own page (steps).
 * Chapters count from 0 in leads, openings and the tablet's methods, but from 1 in what place and
 * steps report.
 */
import type { Page } from '@playwright/test'
import { io, type Socket } from 'socket.io-client'
import { type Backend, test as base, expect, hold, loseReply } from './app.ts'

/**
 * Chapter ids are built on this id: a hyphen and the number from 1 are added to it, and Phone cuts
 * the same length off again.
 */
const world = 'carnival-of-borrowed-faces'
/** What leads to the core clues of each chapter. */
const leads = [
  ['I look at the floor.', 'I go through my own pockets.'],
  ['I look at what lies on the free place.', 'I listen for what has stopped.'],
  ['I look at the cups before I drink.', 'I walk round and look at the face.'],
] as const
/**
 * The beginnings of the chapters' first lines, in the order of leads. A beginning is enough, as
 * Phone.line looks for a part of the text.
 */
const openings = ['The ticket girl looks at you', 'Something has changed', 'So this is where it has been leading']

interface Message {
  id: string
  content: string
  msgType: string
}
/** The same user on another device, where everything goes fast. */
class Tablet {
  private readonly backend: Backend
  private readonly socket: Socket
  constructor(backend: Backend, address: string) {
    this.backend = backend
    // Without forceNew, socket.io may share one connection between clients of the same address,
    // and closing one tablet could then disturb another.
    this.socket = io(address, { transports: ['websocket'], forceNew: true, query: { TOKEN: backend.token, LANGUAGE: 'ENGLISH' } })
  }
  /**
   * Sends one input and waits for the message that carries its random mark, so calls awaited one
   * after the other reach the story in order.
   */
  private async move(input: object) {
    await this.backend.next({ on: 'world_book_coc_message', delay: 0 })
    const identical = String(Math.random())
    // The listener has to be there before the input is sent, or a quick answer would be missed.
    // Messages with another mark are passed over.
    const answer = new Promise<void>((done) => {
      this.socket.on('world_book_coc_message', (text: string) => text.includes(identical) && done())
    })
    this.socket.emit('world_book_coc_message', JSON.stringify({ worldBookId: world, inputContent: JSON.stringify(input), identical }))
    await answer
  }
  begin = () => this.move({ type: 'start', text: '' })
  say = (text: string) => this.move({ type: 'text', text })
  /** All but the last throw of the dice, which finds the last core clue. */
  async almostSolve(chapter: number) {
    // A chapter without an entry in leads gives an empty list, and nothing is said.
    for (const lead of leads[chapter] ?? []) await this.say(lead)
  }
  /**
   * Chapter 0 becomes "carnival-of-borrowed-faces-1". This goes past the phone's page, so it does
   * not show up in Phone.steps.
   */
  step = (chapter: number, progress: 'COMPLETED' | 'IN_PROGRESS') =>
    this.backend.write('PUT', '/v1/coc/chapter/progress', { roleId: world, chapterId: `${world}-${chapter + 1}`, progress })
  async solve(chapter: number) {
    await this.almostSolve(chapter)
    // The same throw that the phone gets from its fixed Math.random.
    await this.move({ type: 'dice', dice: 12, diceType: '1D100' })
    await this.step(chapter, 'COMPLETED')
  }
  async enter(chapter: number) {
    // The start message names the world but no chapter, so the progress has to be moved first for
    // the right chapter to open.
    await this.step(chapter, 'IN_PROGRESS')
    await this.begin()
  }
  close = () => this.socket.close()
}

/** A phone with the story, and what it has told the back end about the chapters. */
class Phone {
  readonly steps: string[] = []
  readonly page: Page
  private readonly backend: Backend
  constructor(page: Page, backend: Backend) {
    this.page = page
    this.backend = backend
    // Listening begins in the constructor, before open loads the page, so that no early request is
    // missed. Requests count when they are sent, also if they fail later.
    page.on('request', (request) => {
      if (!request.url().includes('/coc/chapter/progress') || request.method() !== 'PUT') return
      const { chapterId, progress } = request.postDataJSON()
      // The id loses the world's 26 characters and the hyphen: "carnival-of-borrowed-faces-2" with
      // IN_PROGRESS is kept as "2 IN_PROGRESS".
      this.steps.push(`${chapterId.slice(world.length + 1)} ${progress}`)
    })
  }
  /** Replies are typed letter by letter if asked for, else told at once. */
  async open({ typed = false, page = `world-book-coc-chat?id=${world}&mode=COC` } = {}) {
    await this.backend.signIn()
    // Runs before the app's own scripts at each load, so the choice also holds after a reload.
    // Other settings in the store are kept.
    await this.page.addInitScript((typed) => {
      const store = JSON.parse(localStorage.getItem('store') ?? '{}')
      store._world_book_and_sandbox_message_streamable_key = typed
      localStorage.setItem('store', JSON.stringify(store))
    }, typed)
    await this.page.goto(`/#/${page}`)
  }
  /**
   * Hidden matches are left out: a line counts once it can be seen.
   */
  line = (text: string) => this.page.locator('li [dir=auto]').filter({ hasText: text, visible: true })
  /**
   * The exact match applies to strings. A RegExp such as /^Carnival/ still finds a name by its
   * beginning.
   */
  button = (name: string | RegExp) => this.page.getByRole('button', { name, exact: true })
  dialog = (text: string) => this.page.getByRole('dialog').filter({ hasText: text })
  /**
   * Opens the input panel, lets the caller choose in it and waits until it has closed. That means
   * the input was taken, not that its answer has come.
   */
  async move(choose: (panel: ReturnType<Phone['dialog']>) => Promise<void>) {
    const panel = this.page.getByRole('dialog').filter({ has: this.page.getByRole('textbox') })
    // A click on Continue may bring no panel, so it is repeated until one shows. A panel that is
    // already open is left alone.
    await expect(async () => {
      if (!(await panel.isVisible())) await this.button('Continue').click({ timeout: 2000 })
      await expect(panel).toBeVisible({ timeout: 700 })
    }).toPass()
    await choose(panel)
    await expect(panel).toBeHidden()
  }
  say = (text: string) =>
    this.move(async (panel) => {
      await panel.getByRole('textbox').fill(text)
      await this.page.keyboard.press('Enter')
    })
  /** With luck. */
  async throwDice() {
    // Has to come before the roll. 0.11 makes a 12 of the hundred-sided die, and the value stays
    // fixed until the page is loaded again.
    await this.page.evaluate(() => {
      Math.random = () => 0.11
    })
    await this.move((panel) => panel.getByRole('button', { name: 'Roll the Dice' }).click())
  }
  /** Moves on by the chapter list. */
  async goOnByList() {
    await this.button('Menu').click()
    await this.button('Ch. List').click()
    await this.proceed()
  }
  /**
   * Expects the chapter list to be open already, by whichever way the test has taken.
   */
  async proceed() {
    await this.button('Available').click()
    await this.dialog('Proceed to Next Chapter?').getByRole('button', { name: 'Proceed' }).click()
  }
  /** The chapter that the back end has as the current one. */
  async place() {
    // Asks the back end and not the screen, so it also works while the phone is offline. A sort of
    // 0 with COMPLETED gives "1 COMPLETED".
    const { currentChapter } = await this.backend.read(`/v1/coc/chapter/${world}/current-and-next?roleId=${world}`)
    return `${currentChapter.sort + 1} ${currentChapter.progress}`
  }
  /**
   * Asks for at most 100 messages. Both begun, which counts those of type PROMPT, and tells look
   * no further than these.
   */
  private story = async (): Promise<Message[]> => this.backend.read(`/v1/chat/context/world/list?worldBookId=${world}&limitNum=100`)
  /** How often a chapter was begun. */
  begun = async () => (await this.story()).filter(({ msgType }) => msgType === 'PROMPT').length
  /**
   * Searches the whole story as JSON, so a match in any field counts, and a text with quotation
   * marks would have to be given in its escaped form.
   */
  tells = async (text: string) => JSON.stringify(await this.story()).includes(text)
  name = (chapter: string) => this.button(`Chapter: ${chapter}`)
}

const test = base.extend<{ phone: Phone; tablet: Tablet }>({
  phone: async ({ page, backend }, use) => use(new Phone(page, backend)),
  tablet: async ({ backend, baseURL }, use) => {
    const tablet = new Tablet(backend, baseURL ?? '')
    // What follows use runs after the test, also after a failed one, so the socket does not stay
    // open.
    await use(tablet)
    tablet.close()
  },
})
// Triples the time limit, as the tests wait for retries and late replies.
test.beforeEach(() => test.slow())

/**
 * The titles of the first two chapters, as the button with the current chapter shows them.
 */
const rooms = ['Admission: One Smile', 'The Hall of Other People']

test('an answer that comes after the player has moved on belongs to the chapter in which it was asked for', async ({
  backend,
  phone,
  tablet,
}) => {
  await tablet.begin()
  await tablet.solve(0)
  await phone.open()
  expect(await phone.place()).toBe('1 COMPLETED')
  // Set after the tablet's moves, since these ask for a delay of 0 on the same event. Five seconds
  // leave time to enter the next chapter before the answer.
  await backend.next({ on: 'world_book_coc_message', delay: 5000 })
  await phone.say('I wait and see.')
  await phone.button(/^Carnival/).click()
  await phone.button(/^Chapter List/).click()
  await phone.proceed()
  await expect(phone.line(openings[1] as string)).toBeVisible({ timeout: 20_000 })
  // Makes sure that the late answer is in the story. Otherwise the checks below could pass before
  // it has come.
  await expect.poll(() => phone.tells('You wait and see'), { timeout: 10_000 }).toBe(true)
  // Gives a wrong reaction to that answer time to show itself.
  await phone.page.waitForTimeout(1500)
  expect([await phone.place(), phone.steps]).toEqual(['2 IN_PROGRESS', ['2 IN_PROGRESS']])
  await phone.move(async (panel) => {
    // The panel must offer the leads of the second chapter, not what the late answer of the first
    // would bring.
    await expect(panel.getByRole('button', { name: leads[1][0] })).toBeVisible()
    await phone.page.keyboard.press('Escape')
  })
})

test('who moves on while the last clue is still being told hears no more of the chapter before', async ({ page, phone, tablet }) => {
  await tablet.begin()
  // Leaves the dice to the phone, so that the phone itself has to report the chapter as completed.
  await tablet.almostSolve(0)
  await phone.open({ typed: true })
  expect(await phone.place()).toBe('1 IN_PROGRESS')
  // The back end has marked the chapter, but its reply is lost much later.
  const late = Promise.withResolvers<void>()
  // Catches one request, the report that chapter 1 is completed. The step into chapter 2 passes
  // freely.
  await page.route(
    /chapter\/progress/,
    async (route) => {
      await route.fetch()
      await late.promise
      await route.abort()
    },
    { times: 1 },
  )
  await phone.throwDice()
  // The first words are enough: the player leaves while the rest is still being typed.
  await expect(phone.line('There is')).toBeVisible()
  await phone.goOnByList()
  await expect(phone.line(openings[1] as string)).toBeVisible({ timeout: 40_000 })
  // The report fails only now, with chapter 2 on screen. Neither a dialog about chapter 1 nor a
  // second report may follow.
  late.resolve()
  await expect(phone.button('Continue')).toBeVisible({ timeout: 20_000 })
  await page.waitForTimeout(3000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect([await phone.place(), phone.steps]).toEqual(['2 IN_PROGRESS', ['1 COMPLETED', '2 IN_PROGRESS']])
})

test('a chapter is completed though the network changes just then', async ({ page, phone, tablet }) => {
  await tablet.begin()
  await tablet.almostSolve(0)
  await phone.open()
  expect(await phone.place()).toBe('1 IN_PROGRESS')
  // The first two reports break off, so it takes a third for the back end to know of the
  // completion.
  await page.route(/chapter\/progress/, (route) => route.abort(), { times: 2 })
  await phone.throwDice()
  await phone.dialog('Chapter Complete!').getByRole('button', { name: 'Stay in Chapter' }).click({ timeout: 20_000 })
  expect(await phone.place()).toBe('1 COMPLETED')
})

test('a chapter whose opening was refused is opened by the next tap, or at the next start, and nothing before it is reset', async ({
  page,
  backend,
  phone,
  tablet,
}) => {
  await tablet.begin()
  await tablet.almostSolve(0)
  await phone.open()
  await phone.throwDice()
  const next = phone.dialog('Chapter Complete!').getByRole('button', { name: 'Next Chapter' })
  await expect(next).toBeVisible({ timeout: 20_000 })
  expect([await phone.place(), await phone.begun()]).toEqual(['1 COMPLETED', 1])
  // Enough for the three attempts below: Next Chapter, Ch. Reset and Continue. The start after the
  // reload is then answered.
  await backend.next({ on: 'world_book_coc_message', code: 3022, times: 3 })
  // Also waits until the notice has gone, so that the next call cannot take an old notice for a
  // new one.
  const refused = async () => {
    await expect(page.getByText('The story lost its thread')).toBeVisible()
    await expect(page.getByText('The story lost its thread')).toHaveCount(0)
  }
  await next.click()
  await refused()
  await expect(phone.name(rooms[1] as string)).toBeVisible()
  // The step was taken but the opening was not told: the player is in chapter 2 while the story
  // still has one beginning.
  expect([await phone.place(), await phone.begun()]).toEqual(['2 IN_PROGRESS', 1])
  await phone.button('Menu').click()
  await phone.button('Ch. Reset').click()
  await refused()
  await phone.button('Continue').click()
  await refused()
  await page.reload()
  await expect(phone.line(openings[1] as string)).toBeVisible({ timeout: 20_000 })
  // The second beginning has come, and the letter from before is still in the story, so the reset
  // has wiped nothing.
  expect([await phone.place(), await phone.begun(), await phone.tells('There is a letter')]).toEqual(['2 IN_PROGRESS', 2, true])
})

test('the next chapter begins, once, though the step there is carried out after its connection has broken', async ({
  page,
  backend,
  phone,
  tablet,
}) => {
  await tablet.begin()
  await tablet.solve(0)
  await phone.open()
  await expect(phone.button('Continue')).toBeVisible()
  await backend.readLate(2000)
  // The back end carries out both attempts after 3000 ms, while the phone loses the connection
  // after 300. It sees two failures although the step is taken later.
  await backend.next({ on: 'PUT /v1/coc/chapter/progress', delay: 3000, times: 2 })
  for (const _ of [1, 2]) await loseReply(page, /chapter\/progress/, 300)
  await phone.goOnByList()
  await expect(phone.line(openings[1] as string)).toBeVisible({ timeout: 30_000 })
  await page.waitForTimeout(2500)
  // Two beginnings, one for each chapter: the repeated step has not opened the second one twice.
  expect([await phone.place(), await phone.begun()]).toEqual(['2 IN_PROGRESS', 2])
})

test('a phone that is taken up again shows where the player is now, and changes nothing', async ({ page, backend, phone, tablet }) => {
  await tablet.begin()
  await phone.open()
  await expect(phone.name(rooms[0] as string)).toBeVisible()
  await expect(phone.line(openings[0] as string)).toBeVisible()
  await page.context().setOffline(true)
  // Together with the offline mode this cuts the phone off from all that the other tablet does
  // next.
  await backend.dropSockets()
  expect(await phone.place()).toBe('1 IN_PROGRESS')
  // A new tablet, connected after the sockets were dropped. It is not a fixture, so the test has
  // to close it itself.
  const other = new Tablet(backend, new URL(page.url()).origin)
  await other.solve(0)
  await other.enter(1)
  await other.say('I wait and see.')
  await page.context().setOffline(false)
  await expect(phone.line('You wait and see')).toBeVisible({ timeout: 20_000 })
  await expect(phone.name(rooms[1] as string)).toBeVisible()
  await page.waitForTimeout(2000)
  other.close()
  // The empty list shows that the phone has caught up by reading alone, without a progress request
  // of its own.
  expect([await phone.place(), await phone.begun(), phone.steps]).toEqual(['2 IN_PROGRESS', 2, []])
})

test('a chapter that another device has begun is not begun again', async ({ page, phone, tablet }) => {
  await tablet.begin()
  await tablet.almostSolve(0)
  await phone.open()
  await phone.throwDice()
  const next = phone.dialog('Chapter Complete!').getByRole('button', { name: 'Next Chapter' })
  await expect(next).toBeVisible({ timeout: 20_000 })
  // The phone's dialog stays open meanwhile, and its offer of the next chapter is out of date when
  // it is clicked.
  await tablet.enter(1)
  await tablet.say('I wait and see.')
  expect([await phone.place(), await phone.begun()]).toEqual(['2 IN_PROGRESS', 2])
  await next.click()
  await expect(phone.line('You wait and see')).toBeVisible()
  await expect(phone.name(rooms[1] as string)).toBeVisible()
  await page.waitForTimeout(2000)
  // The phone has reported its own completion, but sent no step into a chapter that was already
  // under way.
  expect([await phone.place(), await phone.begun(), phone.steps]).toEqual(['2 IN_PROGRESS', 2, ['1 COMPLETED']])
})

test('an old list of chapters leads nobody back', async ({ page, phone, tablet }) => {
  await tablet.begin()
  await tablet.solve(0)
  await phone.open({ page: `world-book-detail?id=${world}` })
  await page
    .getByRole('button', { name: /Chapter/ })
    .first()
    .click()
  const available = phone.button('Available')
  await expect(available).toBeVisible()
  // The open list still offers chapter 2 as available while the tablet goes on to chapter 3.
  await tablet.enter(1)
  await tablet.solve(1)
  await tablet.enter(2)
  expect(await phone.place()).toBe('3 IN_PROGRESS')
  await available.click()
  await expect(page.getByText('You now see the newest')).toBeVisible()
  await expect(page.getByText('Last Turn of the Wheel')).toBeVisible()
  await expect(available).toHaveCount(0)
  // With a step from the old list the player would be back in chapter 2.
  expect([await phone.place(), phone.steps]).toEqual(['3 IN_PROGRESS', []])
})

/** From the page of the world's author, where the same story can be opened again and again. */
async function openFromAuthor(phone: Phone) {
  const { page } = phone
  // Pages beneath the top one stay in the document, so the last open one is looked up anew for
  // each click.
  const top = () => page.locator('[data-route][data-phase=open]').last()
  await top()
    .getByRole('button', { name: /Carnival of Borrowed Faces/ })
    .first()
    .click()
  await top().getByRole('button', { name: 'Open WorldBook' }).click()
  await expect(page.locator('[data-route="/world-book-coc-chat"][data-phase=open]').last()).toBeVisible()
}

test('a picture comes to its line, although the page that has asked for it was left', async ({ page, phone, tablet }) => {
  await tablet.begin()
  await phone.open({ page: 'other-profile?id=p-kuro' })
  await openFromAuthor(phone)
  // Not awaited here: the request is made at Draw Now, and awaiting it earlier would block the
  // test. Calling the result lets the reply through.
  const drawn = hold(page, /chat\/illustration/)
  await phone.button('Message options').press('Enter')
  await page.getByRole('menuitem', { name: 'Generate Image' }).click()
  await phone.button('Draw Now').click()
  await expect(page.getByText('Imprinting')).toBeVisible()
  await phone.button('Close').click()
  // Opens the same story on a new page while the picture is still on its way.
  await openFromAuthor(phone)
  await expect(page.getByText('Imprinting')).toBeVisible()
  ;(await drawn)()
  await expect(page.getByRole('button', { name: 'Illustration' })).toBeVisible()
  await expect(page.getByText('Imprinting')).toHaveCount(0)
})

test('an investigation is played from the first clue to the last notice, with late reads and an outage in each chapter', async ({
  page,
  backend,
  phone,
}) => {
  // Replaces the limit that test.slow has set.
  test.setTimeout(300_000)
  await backend.readLate(350)
  await phone.open()
  // Plays one chapter up to the throw. The outage is set up just before the dice, so that it
  // strikes the answer with the last clue.
  const solve = async (chapter: number, outage: () => Promise<unknown>) => {
    await expect(phone.line(openings[chapter] as string)).toBeVisible({ timeout: 40_000 })
    // For chapter 1 this expects "2 IN_PROGRESS" and 2 beginnings: no chapter before was opened
    // twice.
    expect([await phone.place(), await phone.begun()]).toEqual([`${chapter + 1} IN_PROGRESS`, chapter + 1])
    for (const lead of leads[chapter] ?? []) await phone.say(lead)
    // The last lead has to be answered first, or the outage would hit that answer instead. Both
    // signs can show at once, hence first().
    await expect(phone.line('Roll').or(phone.button('Continue')).first()).toBeVisible()
    await outage()
    await phone.throwDice()
  }
  const goOn = async () => {
    await phone.dialog('Chapter Complete!').getByRole('button', { name: 'Next Chapter' }).click({ timeout: 40_000 })
  }

  // The connection breaks before the answer comes.
  await solve(0, () => backend.next({ on: 'world_book_coc_message', delay: 3000 }))
  await expect(phone.line('🎲 12')).toBeVisible()
  await page.waitForTimeout(500)
  // The phone goes offline about half a second after the throw and stays so for four, so the
  // answer due after three seconds finds it away.
  await page.context().setOffline(true)
  await backend.dropSockets()
  await page.waitForTimeout(4000)
  await page.context().setOffline(false)
  await loseReply(page, /chapter\/progress/)
  await goOn()

  // The back end cannot be told at first, and the reply to moving on is lost.
  await solve(1, () => page.route(/chapter\/progress/, (route) => route.abort(), { times: 2 }))
  // The dialog has to be there before the next disturbances are set, so that these meet the step
  // into chapter 3 and its opening.
  await expect(phone.dialog('Chapter Complete!')).toBeVisible({ timeout: 40_000 })
  await loseReply(page, /chapter\/progress/)
  await backend.next({ on: 'world_book_coc_message', broken: true })
  await goOn()

  // There is no network at all when the last clue has been told.
  await solve(2, () => backend.next({ on: 'world_book_coc_message', delay: 500 }))
  // The delay of 500 ms leaves time to set this up before the answer. Having no limit, it holds
  // until unroute.
  await page.route(/chapter/, (route) => route.abort())
  await page.waitForTimeout(4000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.unroute(/chapter/)
  // The completion that could not be reported is made up for by the next tap.
  await phone.button('Continue').click()
  await expect(phone.dialog('All Current Chapters Completed!')).toBeVisible({ timeout: 20_000 })
  expect([await phone.place(), await phone.begun()]).toEqual(['3 COMPLETED', 3])
})
