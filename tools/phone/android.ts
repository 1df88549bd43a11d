import { globSync, rmSync } from 'node:fs'
import {
  appId,
  buildNumber,
  edit,
  insertBefore,
  linkHost,
  plainHost,
  replace,
  set,
  VITE_RELEASE_CHANNEL,
  version,
  write,
} from './settings.ts'

const main = 'android/app/src/main'

const permissions = [
  'INTERNET',
  // For codes, which the app scans itself.
  'CAMERA',
  ...(VITE_RELEASE_CHANNEL === 'APK' ? ['REQUEST_INSTALL_PACKAGES'] : []),
]
/** Up to Android 10, to save pictures where all apps find them. Later ones let any app add its own. */
const oldStorage = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE']
/** The in-app browser's plugin asks for these permissions, for any kind of web page. The pages that the app shows do not need them. */
const unused = ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'MODIFY_AUDIO_SETTINGS', 'RECORD_AUDIO']
const gradleVariables = {
  // Required by the plugin of the in-app browser.
  minSdkVersion: '26',
  rgcfaIncludeGoogle: 'true',
  // Two sign-in plugins use versions of these libraries that do not work together.
  androidxCredentialsVersion: "'1.5.0'",
  androidxCredentialsPlayServicesAuthVersion: "'1.5.0'",
}
const templatePictures = [
  'drawable*/splash.png',
  'drawable*/ic_launcher_{background,foreground}.xml',
  'mipmap-*/ic_launcher*.png',
  'values/ic_launcher_background.xml',
]

/** Only shared links: the service's other pages stay in the browser. */
const links = `
            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" android:host="${linkHost}" android:path="/app/shareWeb" />
            </intent-filter>`

// The attribution SDK brings backup rules of its own, hence tools:replace.
const manifest = `<?xml version="1.0" encoding="utf-8"?>
<manifest xmlns:android="http://schemas.android.com/apk/res/android" xmlns:tools="http://schemas.android.com/tools">
${permissions.map((name) => `    <uses-permission android:name="android.permission.${name}" />`).join('\n')}
${oldStorage.map((name) => `    <uses-permission android:name="android.permission.${name}" android:maxSdkVersion="29" />`).join('\n')}
${unused.map((name) => `    <uses-permission android:name="android.permission.${name}" tools:node="remove" />`).join('\n')}
    <uses-feature android:name="android.hardware.camera" android:required="false" />
    <uses-feature android:name="android.hardware.camera.autofocus" android:required="false" />
    <queries>
        <package android:name="com.tencent.mm" />
    </queries>

    <application
        android:allowBackup="false"
        android:fullBackupContent="@xml/backup_rules"
        android:dataExtractionRules="@xml/data_extraction_rules"
        android:enableOnBackInvokedCallback="true"
        android:icon="@mipmap/ic_launcher"
        android:label="@string/app_name"
        android:requestLegacyExternalStorage="true"
        android:roundIcon="@mipmap/ic_launcher_round"
        android:supportsRtl="true"
        android:theme="@style/AppTheme"
        tools:replace="android:allowBackup,android:fullBackupContent,android:dataExtractionRules">

        <!-- Whatever changes on the phone while the app is open, it goes on as it is. -->
        <activity
            android:name=".MainActivity"
            android:configChanges="orientation|keyboardHidden|keyboard|screenSize|locale|smallestScreenSize|screenLayout|uiMode|navigation|density|fontScale|fontWeightAdjustment|layoutDirection|mcc|mnc|touchscreen|colorMode"
            android:exported="true"
            android:label="@string/title_activity_main"
            android:launchMode="singleTask"
            android:screenOrientation="portrait"
            android:theme="@style/AppTheme.NoActionBarLaunch"
            android:windowSoftInputMode="adjustResize">
            <intent-filter>
                <action android:name="android.intent.action.MAIN" />
                <category android:name="android.intent.category.LAUNCHER" />
            </intent-filter>
            <!-- The way back from LINE. -->
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="line3rdp.${appId.toLowerCase()}" android:host="authorize" />
            </intent-filter>${linkHost ? links : ''}
        </activity>

        <!-- Would start Google's SDK before the user has agreed to anything. The first sign-in with Google does. -->
        <provider
            android:name="com.google.firebase.provider.FirebaseInitProvider"
            android:authorities="\${applicationId}.firebaseinitprovider"
            tools:node="remove" />

        <activity
            android:name="ee.forgr.plugin.capacitor_wechat.WechatResponseActivity"
            android:exported="false"
            android:launchMode="singleTask"
            android:theme="@android:style/Theme.Translucent.NoTitleBar" />
        <!-- WeChat answers an activity of this name. A class of the app's own could not be compiled without WeChat's SDK. -->
        <activity-alias
            android:name="\${applicationId}.wxapi.WXEntryActivity"
            android:exported="true"
            android:targetActivity="ee.forgr.plugin.capacitor_wechat.WechatResponseActivity" />

        <provider
            android:name="androidx.core.content.FileProvider"
            android:authorities="\${applicationId}.fileprovider"
            android:exported="false"
            android:grantUriPermissions="true">
            <meta-data android:name="android.support.FILE_PROVIDER_PATHS" android:resource="@xml/file_paths" />
        </provider>
    </application>
</manifest>
`

/** Builds for trying the app may talk to this one host in plain http; those for the stores never do. */
function allowPlainHost() {
  rmSync('android/app/src/debug', { recursive: true, force: true })
  if (!plainHost) return
  write(
    'android/app/src/debug/AndroidManifest.xml',
    `<?xml version="1.0" encoding="utf-8"?>
<manifest xmlns:android="http://schemas.android.com/apk/res/android">
    <application android:networkSecurityConfig="@xml/network_security_config" />
</manifest>
`,
  )
  write(
    'android/app/src/debug/res/xml/network_security_config.xml',
    `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
    <domain-config cleartextTrafficPermitted="true">
        <domain>${plainHost}</domain>
    </domain-config>
</network-security-config>
`,
  )
}

/**
 * The app draws behind the phone's bars, which is required from Android 15 on. Before Android 11, it is not told the height
 * of the lower bar.
 */
const mainActivity = `BridgeActivity {
    @Override
    protected void onCreate(android.os.Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        if (android.os.Build.VERSION.SDK_INT >= 30) getWindow().setDecorFitsSystemWindows(false);
    }
}`

const googlePlugin =
  'node_modules/@capacitor-firebase/authentication/android/src/main/java/io/capawesome/capacitorjs/plugins/firebase/authentication'
/** The plugin starts Google's SDK when the app opens. This delays it until the app first uses it. */
function startGoogleLate() {
  const getInstance = 'return FirebaseAuth.getInstance();'
  edit(`${googlePlugin}/FirebaseAuthentication.java`, (plugin) => {
    for (const listen of ['getFirebaseAuthInstance().addAuthStateListener(', 'getFirebaseAuthInstance().addIdTokenListener('])
      plugin = replace(plugin, listen, `// ${listen}`)
    return replace(plugin, getInstance, `com.google.firebase.FirebaseApp.initializeApp(plugin.getContext());\n        ${getInstance}`)
  })
  edit(`${googlePlugin}/handlers/GoogleAuthProviderHandler.java`, (handler) =>
    replace(handler, 'this.mGoogleSignInClient = buildGoogleSignInClient();', 'this.mGoogleSignInClient = null;'),
  )
}

const linePlugin = 'node_modules/@capgo/capacitor-social-login/android/src/main/java/ee/forgr/capacitor/social/login/OAuth2Provider.java'
/**
 * When the user comes back from the browser, the plugin looks at the last link that opened the app. That may still be the
 * answer to an earlier sign-in, which says nothing about this one.
 */
function ignoreOldAnswers() {
  const takesAnswer = 'if (handleRedirectUri(current.getData()))'
  const isNew = 'current.getData().toString().contains(pendingState.state)'
  edit(linePlugin, (plugin) => replace(plugin, takesAnswer, takesAnswer.replace('(', `(${isNew} && `)))
}

export function setUpAndroid() {
  for (const file of globSync(templatePictures.map((name) => `${main}/res/${name}`))) rmSync(file)
  write(`${main}/AndroidManifest.xml`, manifest)
  allowPlainHost()
  for (const file of globSync(`${main}/java/**/MainActivity.java`)) edit(file, (text) => replace(text, 'BridgeActivity {}', mainActivity))
  startGoogleLate()
  ignoreOldAnswers()

  edit('android/variables.gradle', (text) => {
    for (const [name, value] of Object.entries(gradleVariables)) {
      const line = new RegExp(`^ +${name} = (.+)$`, 'm')
      text = line.test(text) ? set(text, line, value) : insertBefore(text, '}', `    ${name} = ${value}\n`)
    }
    return text
  })
  edit('android/app/build.gradle', (text) => {
    text = set(text, /^ +applicationId (.+)$/m, `"${appId}"`)
    text = set(text, /^ +versionCode (.+)$/m, buildNumber)
    return set(text, /^ +versionName (.+)$/m, `"${version}"`)
  })
}
