import { readFileSync, writeFileSync } from 'node:fs';
import {
  type ConfigPlugin,
  IOSConfig,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const LAUNCH = '    let delegate = ReactNativeDelegate()\n';
const END_OF_DELEGATE = '\n}\n\nclass ReactNativeDelegate';

/**
 * The AppDelegate methods that receive deep links. AppsFlyer's plugin searches for these exact
 * lines and adds its calls.
 */
const LINK_METHODS = `

  public override func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    return super.application(app, open: url, options: options)
  }

  public override func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    return super.application(
      application, continue: userActivity, restorationHandler: restorationHandler)
  }`;

/**
 * Configures Firebase at launch and sets the root component's name. Must be listed last: Expo
 * applies the last plugin first.
 */
const withNativeStartUp: ConfigPlugin<{ componentName: string }> = (config, { componentName }) => {
  const withIos = withDangerousMod(config, [
    'ios',
    (ios) => {
      const { path } = IOSConfig.Paths.getAppDelegate(ios.modRequest.projectRoot);
      let source = readFileSync(path, 'utf8');
      source = replaceOnce(source, LAUNCH, `    FirebaseApp.configure()\n${LAUNCH}`);
      const moduleName = `\n\n  var reactNativeFactoryModuleName: String { "${componentName}" }`;
      source = replaceOnce(source, END_OF_DELEGATE, moduleName + LINK_METHODS + END_OF_DELEGATE);
      writeFileSync(path, source);
      return ios;
    },
  ]);
  return withMainActivity(withIos, (android) => {
    const { modResults } = android;
    const anchor = 'getMainComponentName(): String = "main"';
    const renamed = anchor.replace('main', componentName);
    modResults.contents = replaceOnce(modResults.contents, anchor, renamed);
    return android;
  });
};

export default withNativeStartUp;
