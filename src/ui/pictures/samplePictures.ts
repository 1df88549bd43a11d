const names =
  'aldous-penn astrid-frostborn baron-casimir captain-mara-solis cinder corvus-vale dima-volkov doctor-corvin dr-amara-osei elliot-hale ember-of-nine-tails fernanda-oakwhisper hana-mori hazel-finch iris-vell ivy-nightshade jonas-reed leo-vance lumi old-mossback pip-larkin seraphine tobin-sparrow zahra-of-the-dunes'

/** Pictures that the stand-in back end serves. */
export const samplePictures: readonly string[] = names.split(' ').map((name) => `/files/${name}.webp`)
