// Xcode builds only the files that its project lists.

import { insertBefore, set } from './settings.ts'

const idOf = (number: number) => `4E55565241${String(number).padStart(14, '0')}`

/** Adds a file to the app. The project file has to list it in four places. */
function addEntry(project: string, section: string, number: number, name: string, entry: string): string {
  if (project.includes(`/* ${name} in Resources */`)) return project
  const [reference, build] = [idOf(number), idOf(number + 1)]
  const inPlaces = {
    [`/* End ${section} section */`]: `\t\t${reference} /* ${name} */ = {isa = ${section}; ${entry} sourceTree = "<group>"; };\n`,
    '/* End PBXBuildFile section */': `\t\t${build} /* ${name} in Resources */ = {isa = PBXBuildFile; fileRef = ${reference} /* ${name} */; };\n`,
    '\t\t\t\t504EC3131FED79650016851F /* Info.plist */,': `\t\t\t\t${reference} /* ${name} */,\n`,
    '\t\t\t\t504EC30F1FED79650016851F /* Assets.xcassets in Resources */,': `\t\t\t\t${build} /* ${name} in Resources */,\n`,
  }
  return Object.entries(inPlaces).reduce((text, [place, part]) => insertBefore(text, place, part), project)
}
export const addPlist = (project: string, number: number, name: string) =>
  addEntry(project, 'PBXFileReference', number, name, `lastKnownFileType = text.plist.xml; path = ${name};`)

/** Adds the texts about permissions in each language. The app then counts as translated. */
export function addTexts(project: string, languages: string[]): string {
  const name = 'InfoPlist.strings'
  const variants = languages.map((language, at) => ({ id: idOf(200 + at), language }))
  for (const { id, language } of variants) {
    const entry = `lastKnownFileType = text.plist.strings; name = "${language}"; path = "${language}.lproj/${name}";`
    const line = `\t\t${id} /* ${language} */ = {isa = PBXFileReference; ${entry} sourceTree = "<group>"; };\n`
    if (!project.includes(`${id} /*`)) project = insertBefore(project, '/* End PBXFileReference section */', line)
  }
  const children = variants.map(({ id, language }) => `${id} /* ${language} */, `).join('')
  project = addEntry(project, 'PBXVariantGroup', 100, name, `children = (${children}); name = ${name};`)
  return set(project, /knownRegions = \(([^)]+)\)/, `${['Base', ...languages].map((region) => `\n\t\t\t\t"${region}",`).join('')}\n\t\t\t`)
}
