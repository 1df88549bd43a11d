import { cool } from './cool.ts'
import { latinTopics, type Speech } from './speech.ts'

const other: Record<string, string> = {
  i: 'you',
  me: 'you',
  my: 'your',
  mine: 'yours',
  myself: 'yourself',
  am: 'are',
  was: 'were',
  "i'm": 'you’re',
  'i’m': 'you’re',
  "i've": 'you’ve',
  'i’ve': 'you’ve',
  "i'll": 'you’ll',
  'i’ll': 'you’ll',
  "i'd": 'you’d',
  'i’d': 'you’d',
}

export const en: Speech = {
  heard: [
    ['name', /\b(?:my name is|my name's|call me|i am called|i'm called)\s+([\p{L}'-]{2,20})/iu],
    ['askWho', /\b(who are you|what('s| is) your name|your name\?)/i],
    ['askDoing', /\bwhat are you (?:doing|up to)\b/i],
    ['farewell', /\b(good ?night|goodbye|bye|see you|gotta go|have to go|talk later)\b/i],
    ['thanks', /\b(thank|thanks|thx|cheers)\b/i],
    ['love', /\b(love you|miss(ed)? you|marry me|kiss|hug)\b/i],
    ['askWell', /\b(how are you|how('s| is) it going|how have you been|how do you feel|you ok)\b/i],
    ['sad', /\b(sad|lonely|alone|cry|crying|cried|lost|miss|broke up|heartbroken|depress|hurts?|died|failed)\b/i],
    ['tired', /\b(tired|exhausted|sleepy|can't sleep|cannot sleep|insomnia|overtime|busy|stress|long day|burnt? out)\b/i],
    ['afraid', /\b(afraid|scared|nervous|anxious|worried|worry|fear|terrified)\b/i],
    ['angry', /\b(angry|mad at|furious|hate|annoy\w*|unfair|stupid|shut up|idiot)\b/i],
    ['laugh', /\b(ha(ha)+|lol|lmao|funny|joke|rofl)\b/i],
    ['glad', /\b(happy|glad|great news|excited|passed|won|finally|amazing|awesome|wonderful)\b/i],
    ['askLike', /\bdo you (?:like|love|enjoy|know)\s+([^?.!,]{2,30})/i],
    ['likes', /\bi (?:really |just )?(?:like|love|enjoy|adore)\s+([^?.!,]{2,30})/i],
    ['greeting', /^\W*(hi|hey|hello|good (morning|evening|afternoon)|yo|greetings)\b/i],
    ['question', /\?|^(who|what|where|when|why|how|which|can|could|will|would|do|does|did|are|is|have|tell me)\b/i],
  ],
  remembered: [
    {
      what: /\bmy ((?:little |older |younger |big |best )?(?:sister|brother|mother|mum|mom|father|dad|cat|dog|boss|friend|grandmother|grandfather|girlfriend|boyfriend|husband|wife|son|daughter|teacher))\b/i,
      later: ['How is your {x}, by the way?', 'I’ve been thinking about your {x}. You stopped halfway.'],
    },
    {
      what: /\bi (?:like|love|enjoy|adore)\s+([^?.!,]{2,24})/i,
      later: ['This made me think of you and {x}.', 'You’d like this part. It’s almost as good as {x}.'],
    },
    { what: /\bi(?:'m| am| live) (?:from|in) ([A-Z][\p{L} ]{2,18})/u, later: ['Is it dark in {x} yet?'] },
  ],
  turnRound(text) {
    const clause = text.match(/^\s*((?:I|I['’]m|I['’]ve|My|We)\b[^.?!,;\n]{4,56})/)?.[1]
    if (!clause || /\b(you|your)\b/i.test(clause)) return
    const turned = clause
      .trim()
      .split(' ')
      .map((word) => other[word.toLowerCase()] ?? word)
      .join(' ')
    return turned[0]?.toUpperCase() + turned.slice(1)
  },
  topics: latinTopics,
  between: ' ',
  lines: {
    askWho: ['{x}. It’s on the door, if you know which door.', '{x}. You may say it wrong, everyone does.'],
    askDoing: ['This, mostly.', 'Waiting, but actively.'],
    name: ['{x}. I’ll remember that; I’m good with names and bad with birthdays.', '{x}. It sounds like someone who returns books.'],
    greeting: ['There you are.', 'Hello, you. I’d just stopped expecting you, which always works.', 'You’re back. I kept your place.'],
    farewell: [
      'Go on, then. I’ll leave a light on.',
      'Good night. Lock the door, and leave the worrying to me.',
      'Until later. I’ll save you the good part.',
    ],
    thanks: ['Don’t thank me, I was enjoying it.', 'You’re welcome. Both times.'],
    love: [
      'Careful. I might start believing you.',
      'Say that again when I’m not holding something breakable.',
      '(For a moment there is nothing clever to say.) Come here.',
    ],
    sad: [
      'Oh. No, don’t tidy it up for me. Tell it the way it is.',
      'That’s a heavy one. Put it down here; nobody will trip over it.',
      'I’m sorry. I won’t say it gets better. I’ll say I’m staying.',
    ],
    tired: [
      'Then sit. Nothing here needs you to be quick.',
      'You’ve been carrying today since Tuesday.',
      'Shoes off. You can be impressive tomorrow.',
    ],
    afraid: [
      'Fear’s only a guard dog that can’t tell guests apart. Let’s introduce you.',
      'All right. What’s the smallest piece of it? We start there.',
    ],
    angry: [
      'Good, be angry. I’ll hold the door so it has somewhere to go.',
      'I’d have thrown something. You’ve got better manners than I have.',
    ],
    glad: ['Ha! Say it again, slower, I want to enjoy it properly.', 'Look at you. You’re practically giving off light.'],
    laugh: ['There it is. I’ve been working towards that laugh for some time.', 'Don’t encourage me, I have worse ones.'],
    likes: ['{x}? Now you’re getting interesting.', 'Ah, {x}. I knew there had to be something.'],
    askWell: [
      'Better since about a minute ago.',
      'Honestly? A bit crooked today. Talking helps.',
      'Well enough to ask you the same, and to want the long answer.',
    ],
    askLike: [
      '{x}? More than I’d admit in company.',
      'I’m suspicious of {x}. It’s mutual.',
      'Only when nobody’s looking. Then, {x} all day long.',
    ],
    question: [
      'Nobody has asked me that since the winter.',
      'I could give you the short answer, but it’s a lie.',
      'Hm. Give me a moment, I want to get this one right.',
      'You ask as if you already half knew.',
    ],
    said: [
      '{x}. And you say that as if it were nothing.',
      '{x}? Go on, I’m not going anywhere.',
      '{x}. And then? What did you do with your hands?',
      '“{x}.” I’ll need a minute with that one.',
    ],
    again: [
      'You’ve had that story. You want the bit I left out, and I’m not ready to part with it.',
      'I told you that one. It hasn’t changed; I have, a little.',
    ],
    plain: [
      'Mm. Go on.',
      'I like how you put that.',
      'That explains the look on your face.',
      'You may be right. Don’t let it go to your head.',
    ],
    quiet: [
      'You know most of my stories by now. It’s a strange feeling, like lending out a coat.',
      'Let’s not say anything for a bit. You’re good at that, too.',
      'If I had to explain this evening to somebody, I’d leave out the words.',
      'I used to save up things to tell people. Now I save them up for you.',
      'Something’s different today. Not bad. Just moved a little to the left.',
      'Ask me something nobody would ask. I’m in the mood to be surprised by myself.',
      'I dreamt you were late, and I waited, and it was the best part of the dream.',
    ],
  },
  cool: cool.en,
  tempers: {
    gentle: {
      greeting: ['Oh, it’s you. I’m glad.'],
      sad: ['Come and sit by me. We needn’t talk yet.'],
      question: ['That’s a kind question. I’ll try to deserve it.'],
      plain: ['I’m listening. I was listening before you started, too.', 'Take your time. The good sentences come late.'],
    },
    wry: {
      greeting: ['You again. How inconvenient; I’d just got used to missing you.'],
      sad: ['I’d make a joke, but it would only be hiding behind you. So: I’m here.'],
      question: ['That’s either a very good question or a trap. I’ll answer both.'],
      plain: ['Remarkable. I’d argue, but I’m comfortable.', 'I’ll pretend that surprised me.'],
    },
    bold: {
      greeting: ['Ha! I was about to come and fetch you!'],
      sad: ['Who did it? I only want to talk to them. Loudly.'],
      question: ['Straight to the point! Right, then.'],
      plain: ['Now that’s how to say a thing!', 'Ha! Tell me more, and leave out nothing embarrassing.'],
    },
  },
}
