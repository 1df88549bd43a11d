import { execFileSync } from 'node:child_process'
import { existsSync, globSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, delimiter, dirname, join, resolve } from 'node:path'
import plist, { type PlistObject } from 'plist'
import { afterAll, beforeAll, expect, test } from 'vitest'
import packageInfo from '../../package.json' with { type: 'json' }

// The native projects cannot be built here, so these tests read their files as the build tools and the stores would.

const root = resolve(import.meta.dirname, '../..')
const folder = mkdtempSync(join(tmpdir(), 'phone-'))

function run(command: string, parameters: string[], settings: Record<string, string> = {}) {
  const { PATH, HOME } = process.env
  const env = { PATH: [join(root, 'node_modules/.bin'), PATH].join(delimiter), HOME, ...settings }
  execFileSync(command, parameters, { cwd: folder, env, stdio: ['ignore', 'ignore', 'pipe'] })
}
function setUp(settings?: Record<string, string>) {
  for (const platform of ['android', 'ios']) run('node', ['tools/phone/main.ts'], { CAPACITOR_PLATFORM_NAME: platform, ...settings })
}
beforeAll(() => {
  for (const name of ['capacitor.config.ts', 'node_modules', 'package.json', 'tools']) symlinkSync(join(root, name), join(folder, name))
  // As npm installs it.
  const wechatPod = join(root, 'node_modules/@capgo/capacitor-wechat/CapgoCapacitorWechat.podspec')
  writeFileSync(
    wechatPod,
    readFileSync(wechatPod, 'utf8')
      .replace('-XCFramework', '')
      .replace(/.+static_framework.+\n/, ''),
  )
  run('cap', ['add', 'android'])
  run('cap', ['add', 'ios', '--packagemanager', 'CocoaPods'])
  setUp()
}, 60_000)
afterAll(() => rmSync(folder, { recursive: true, force: true }))

const res = 'android/app/src/main/res'
const app = 'ios/App/App'
const find = (pattern: string) => globSync(pattern, { cwd: folder }).sort()
const read = (file: string) => readFileSync(join(folder, file), 'utf8')
const readPlist = (file: string) => plist.parse(read(file)) as PlistObject
const readManifest = () => read('android/app/src/main/AndroidManifest.xml')
const readProject = () => read('ios/App/App.xcodeproj/project.pbxproj')
const allMatches = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), ([, found = '']) => found)
/** What the plugins' own files say. */
const pluginFiles = (pattern: string) =>
  Object.keys(packageInfo.dependencies)
    .flatMap((name) => globSync(`${root}/node_modules/${name}/${pattern}`))
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n')
const highest = (versions: string[]) => Math.max(...versions.map(Number))

test('a second run changes nothing, a changed setting comes and goes', { timeout: 60_000 }, () => {
  const everything = () => {
    const entries = ['android', 'ios'].flatMap((name) => readdirSync(join(folder, name), { recursive: true, withFileTypes: true }))
    const files = entries.filter((entry) => entry.isFile()).map(({ parentPath, name }) => join(parentPath, name))
    return Object.fromEntries(files.map((file) => [file, readFileSync(file, 'latin1')]))
  }
  const first = everything()
  setUp()
  expect(everything()).toEqual(first)

  const googleFile = join(folder, app, 'GoogleService-Info.plist')
  writeFileSync(googleFile, plist.build({ REVERSED_CLIENT_ID: 'com.googleusercontent.apps.1' }))
  setUp({
    APP_ID: 'com.example.tales',
    BUILD_NUMBER: '77',
    VITE_BACK_END: 'http://192.168.1.5:8787',
    VITE_RELEASE_CHANNEL: 'APK',
    VITE_UNIVERSAL_LINK: 'https://tales.example.com/app/',
    VITE_WECHAT_APP_ID: 'wx123',
  })
  for (const part of ['REQUEST_INSTALL_PACKAGES', 'android:host="tales.example.com" android:path="/app/shareWeb"'])
    expect(readManifest()).toContain(part)
  expect(read('android/app/build.gradle')).toMatch(/applicationId "com.example.tales"\n[\s\S]+versionCode 77\n/)
  expect(read('android/app/src/debug/res/xml/network_security_config.xml')).toContain('<domain>192.168.1.5</domain>')
  for (const part of [
    'GoogleService-Info.plist in Resources',
    'PRODUCT_BUNDLE_IDENTIFIER = com.example.tales;',
    'CURRENT_PROJECT_VERSION = 77;',
  ])
    expect(readProject()).toContain(part)
  expect(read('ios/App/Podfile')).toContain("pod 'CapacitorFirebaseAuthentication/Google'")
  expect(readPlist(`${app}/Info.plist`)).toMatchObject({
    CFBundleURLTypes: [{ CFBundleURLSchemes: ['wx123'] }, { CFBundleURLSchemes: ['com.googleusercontent.apps.1'] }],
    NSAppTransportSecurity: { NSAllowsLocalNetworking: true },
  })
  expect(readPlist(`${app}/App.entitlements`)).toEqual({
    'com.apple.developer.applesignin': ['Default'],
    'com.apple.developer.associated-domains': ['applinks:tales.example.com'],
  })

  rmSync(googleFile)
  setUp()
  expect(everything()).toEqual(first)
})

test('what the Android project names is there, and once', () => {
  const files = find(`${res}/*/*.*`).filter((file) => !file.includes('/values'))
  const resources = files.map((file) => `${basename(dirname(file))}/${basename(file).replace(/\..+/, '')}`)
  expect(resources).toEqual([...new Set(resources)])

  const values = find(`${res}/values/*.xml`).map(read).join('')
  const known = [
    ...resources.map((name) => name.replace(/-[^/]+/, '')),
    ...Array.from(values.matchAll(/<(\w+) [^>]*name="([^"]+)"/g), ([, type, name]) => `${type}/${name}`),
  ]
  const named = allMatches([readManifest(), ...find(`${res}/**/*.xml`).map(read)].join(''), /[">]@(\w+\/[\w.]+)["<]/g)
  expect(named.length).toBeGreaterThan(10)
  expect(named.filter((name) => !known.includes(name))).toEqual([])

  const activities = allMatches(readManifest(), /(?:<activity\s+android:name|targetActivity)="([^"]+)"/g)
  const sources = ['android/app', 'node_modules/@*/*/android'].map((place) => `${place}/src/main/java`)
  const isThere = (name: string) => sources.some((place) => find(`${place}/${name.replaceAll('.', '/')}.java`).length)
  expect(activities.filter((name) => !isThere(name.replace(/^\./, 'app.nuvra.')))).toEqual([])
  // The app's own classes cannot use the libraries of plugins.
  const own = find('android/app/src/main/java/**/*.java').map(read).join('')
  expect(allMatches(own, /^import (.+);/gm)).toEqual(['com.getcapacitor.BridgeActivity'])
})

test('the Android project has what plugins and the store ask for', () => {
  const variables = read('android/variables.gradle')
  const plugins = pluginFiles('android/build.gradle')
  const [minSdk] = allMatches(variables, /minSdkVersion = (\d+)/g)
  expect(Number(minSdk)).toBeGreaterThanOrEqual(highest(allMatches(plugins, /minSdkVersion.+: (\d+)/g)))
  const [credentials] = allMatches(plugins, /'androidx.credentials:credentials:([\d.]+)'/g)
  expect(allMatches(variables, /androidxCredentials\w*Version = '(.+)'/g)).toEqual([credentials, credentials])
  expect(variables).toContain('rgcfaIncludeGoogle = true')

  const manifest = readManifest()
  const needed = {
    'the web view shows the camera': 'android.permission.CAMERA"',
    'phones without a camera may have the app': 'android.hardware.camera" android:required="false"',
    'WeChat is found': '<package android:name="com.tencent.mm" />',
    'and answers': 'applicationId}.wxapi.WXEntryActivity"',
    'LINE leads back': 'android:scheme="line3rdp.app.nuvra" android:host="authorize"',
    'nobody is asked for a microphone': 'android.permission.RECORD_AUDIO" tools:node="remove"',
    'its rules stand over those of the attribution SDK': 'android:fullBackupContent,android:dataExtractionRules"',
    'back goes to the app': 'android:enableOnBackInvokedCallback="true"',
    'Android 10 lets the app save pictures for all': 'android:requestLegacyExternalStorage="true"',
    'and older ones, once the user has agreed': 'android.permission.WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="29"',
  }
  expect(Object.entries(needed).filter(([, part]) => !manifest.includes(part))).toEqual([])
  expect(manifest).not.toContain('REQUEST_INSTALL_PACKAGES')

  const kept = ['root', 'file', 'database', 'sharedpref', 'external']
  expect(allMatches(read(`${res}/xml/backup_rules.xml`), /<exclude domain="(\w+)" path="."/g)).toEqual(kept)
  expect(allMatches(read(`${res}/xml/data_extraction_rules.xml`), /<exclude domain="(\w+)" path="."/g)).toEqual([...kept, ...kept])
})

test('no Android phone starts the app anew for another text size, or Google before the user has agreed', () => {
  const [changes = ''] = allMatches(readManifest(), /android:configChanges="(.+)"/g)
  expect(changes.split('|')).toContain('fontScale')

  expect(readManifest()).toMatch(/FirebaseInitProvider"\s.+\s+tools:node="remove"/)
  const plugin = pluginFiles('android/src/main/java/**/FirebaseAuthentication.java')
  const [opening = ''] = allMatches(plugin, /^ {4}public FirebaseAuthentication\((.+?)^ {4}\}/gms)
  expect(opening).toContain('initAuthProviderHandlers')
  expect(allMatches(opening, /^ {8}(getFirebaseAuthInstance.+)/gm)).toEqual([])
  const google = pluginFiles('android/src/main/java/**/GoogleAuthProviderHandler.java')
  expect(allMatches(google, /^ {4}public GoogleAuthProviderHandler\((.+?)^ {4}\}/gms).join()).not.toContain('GoogleSignInClient()')
})

test('what the iOS project names is there', () => {
  const project = readProject()
  const known = allMatches(project, /^\t\t(\w{24})(?: \/\*.+\*\/)? = \{/gm)
  expect(allMatches(project, /\b([0-9A-F]{24})\b/g).filter((id) => !known.includes(id))).toEqual([])
  const paths = allMatches(project, /path = "?([^";]+)"?; sourceTree = "<group>"/g).filter((path) => !path.startsWith('Pods/'))
  const madeLater = ['public', 'capacitor.config.json', 'config.xml']
  expect(paths.filter((path) => !madeLater.includes(path) && !existsSync(join(folder, app, path)))).toEqual([])
  expect(paths).toContain('PrivacyInfo.xcprivacy')

  const pictures = allMatches(read(`${app}/Base.lproj/LaunchScreen.storyboard`), /<imageView [^>]*image="(\w+)"/g)
  expect(pictures).toHaveLength(2)
  for (const set of ['AppIcon.appiconset', ...pictures.map((name) => `${name}.imageset`)]) {
    const { images } = JSON.parse(read(`${app}/Assets.xcassets/${set}/Contents.json`)) as { images: { filename: string }[] }
    expect(images.filter(({ filename }) => !existsSync(join(folder, app, 'Assets.xcassets', set, filename)))).toEqual([])
  }
})

test('the iOS project has what plugins and the store ask for', () => {
  const info = readPlist(`${app}/Info.plist`)
  const purposes = Object.keys(info).filter((key) => key.endsWith('UsageDescription'))
  const named = allMatches(pluginFiles('README.md'), /(NS\w+UsageDescription)/g)
  expect(new Set(purposes)).toEqual(new Set(named))
  for (const language of ['en', 'ja', 'zh-Hans', 'zh-Hant']) {
    expect(allMatches(read(`${app}/${language}.lproj/InfoPlist.strings`), /^"(\w+)" = ".+";$/gm)).toEqual(purposes)
    expect(readProject()).toMatch(new RegExp(`knownRegions = \\([^)]*"${language}"`))
  }

  const privacy = read(`${app}/PrivacyInfo.xcprivacy`)
  const reasons = allMatches(pluginFiles('README.md'), /required dictionary key is \[(\w+)\]/g)
  expect(reasons.length).toBeGreaterThan(0)
  expect(reasons.filter((reason) => !privacy.includes(reason))).toEqual([])

  const [oldest] = allMatches(read('ios/App/Podfile'), /platform :ios, '(.+)'/g)
  expect(Number(oldest)).toBeGreaterThanOrEqual(highest(allMatches(pluginFiles('*.podspec'), /deployment_target\s*= '(.+)'/g)))
  expect(readProject()).toContain(`IPHONEOS_DEPLOYMENT_TARGET = ${oldest};`)
  expect(pluginFiles('CapgoCapacitorWechat.podspec')).toMatch(/'WechatOpenSDK-XCFramework'[\s\S]+static_framework = true/)
  expect(read(`${app}/SceneDelegate.swift`)).toContain('"capacitorContinueUserActivity"')
  // An app that does not ask for permission to track may not contain code that does.
  for (const text of [read('ios/App/Podfile'), pluginFiles('*.podspec')]) expect(text).toContain('$AppsFlyerStrictMode')

  expect(info.LSApplicationQueriesSchemes).toContain('weixinULAPI')
  expect(allMatches(readProject(), /(CODE_SIGN_ENTITLEMENTS) = App\/App.entitlements;/g)).toHaveLength(2)
  // Every orientation, or the whole screen.
  expect(info.UIRequiresFullScreen).toBe(true)
  const icon = readFileSync(join(folder, app, 'Assets.xcassets/AppIcon.appiconset/AppIcon-512@2x.png'))
  const colourWithoutAlpha = 2
  expect([icon.readUInt32BE(16), icon.readUInt32BE(20), icon[25]]).toEqual([1024, 1024, colourWithoutAlpha])
})
