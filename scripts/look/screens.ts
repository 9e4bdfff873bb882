import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { kebabCase } from 'es-toolkit';
import type { Page } from 'playwright-core';
import { continueFromCart } from '../../e2e/steps.ts';
import { homeCampaignId } from '../../server/testing/campaigns.ts';
import { placeOrder } from '../../server/testing/orders.ts';
import { abortOrder, advanceOrder } from '../../server/world/orderLifecycle.ts';
import type { World } from '../../server/world/world.ts';
import type { RootStackParamList } from '../../src/navigation/routes.ts';
import { navigate } from './navigate.ts';

type Step = (page: Page, world: World) => Promise<void>;

type RouteName = keyof RootStackParamList;

const route =
  <Name extends RouteName>(name: Name, params?: RootStackParamList[Name]): Step =>
  (page) =>
    navigate(page, name, params);

const tab = (params: RootStackParamList['BottomTabNavigator']) =>
  route('BottomTabNavigator', params);

const press =
  (testId: string): Step =>
  (page) =>
    page.getByTestId(testId).first().click();

function placeOwnOrder(world: World) {
  const [session] = world.sessions.values();
  if (!session) throw new Error('A guest has no orders');
  return placeOrder(world, session.personId);
}

const checkout: Step[] = [route('CartScreen'), (page) => continueFromCart(page)];

/** The tabs with their screens, and what needs more than the name of its route. */
const ownSteps: Record<string, Step[]> = {
  home: [tab({ screen: 'HomeStack' })],
  categories: [tab({ screen: 'Explore' })],
  category: [
    tab({
      screen: 'Explore',
      params: { screen: 'CategoryScreen', initial: false, params: { categoryId: 'bakery' } },
    }),
  ],
  search: [tab({ screen: 'SearchScreen' })],
  orders: [tab({ screen: 'OrdersStack' })],
  'past-order': [tab({ screen: 'OrdersStack' }), press('order-preview-card')],
  profile: [tab({ screen: 'User' })],
  'account-settings': [
    tab({ screen: 'User', params: { screen: 'AccountSettingsScreen', initial: false } }),
  ],
  intro: [
    async (page) => {
      await page.evaluate(() => {
        for (const key of ['appData', 'signIn.token']) localStorage.removeItem(key);
      });
      await page.reload();
    },
  ],
  product: [press('product-card')],
  'cart-recommended-products': [route('CartScreen'), press('continue-to-checkout')],
  checkout,
  'cancelled-order': [
    async (page, world) => {
      const order = placeOwnOrder(world);
      abortOrder(world, order);
      await navigate(page, 'OrderScreen', { orderId: order.id });
    },
  ],
  'order-rating': [
    async (page, world) => {
      const order = placeOwnOrder(world);
      while (order.stage !== 'fulfilled') advanceOrder(world, order);
      await page.reload();
      await page.getByRole('radio').first().waitFor();
    },
  ],
};

/** The routes that cannot open without params, save the product's, which a press on a card opens. */
type RouteWithParams = {
  [Name in Exclude<RouteName, 'ProductDetailsStack'>]: undefined extends RootStackParamList[Name]
    ? never
    : Record<never, never> extends RootStackParamList[Name]
      ? never
      : Name;
}[Exclude<RouteName, 'ProductDetailsStack'>];

type ExampleParams = { [Name in RouteName]?: (world: World) => RootStackParamList[Name] };

const exampleParams: ExampleParams & Required<Pick<ExampleParams, RouteWithParams>> = {
  ClickToPaySignUpScreen: () => ({ brand: 'visa' }),
  MaxDiscountCapScreen: () => ({ maxDiscountCap: 0.3 }),
  OrderScreen: (world) => ({ orderId: placeOwnOrder(world).id }),
  PlaygroundSheetScreen: () => ({ sample: 'List' }),
  TovuPlusCoreSelectedAnimationScreen: () => ({ isTovuPlusModeSelected: false }),
  VerificationCodeScreen: () => ({ number: '+5511987654321' }),
  WidgetScreen: (world) => ({ id: homeCampaignId(world, 'Semana pet') }),
};

/** "ReferralCodeScreen" is called "referral-code". */
export const nameOf = (routeName: string) =>
  kebabCase(routeName.replace(/^Native|(Details|Screen|Modal|Dialog|Stack|Navigator)+$/g, ''));

/** Every route of the app's route tables; those of the checkout open above it. */
function routeSteps(): [name: string, steps: Step[]][] {
  return globSync('src/app/navigation/routes/*Routes.ts').flatMap((file) => {
    const beneath = basename(file) === 'checkoutRoutes.ts' ? checkout : [];
    const names = readFileSync(file, 'utf8').matchAll(/^ {2}(?!BottomTab)([A-Z]\w+): /gm);
    return [...names].map(([, text = '']): [string, Step[]] => {
      const name = text as RouteName;
      const open: Step = (page, world) => navigate(page, name, exampleParams[name]?.(world));
      return [nameOf(name), [...beneath, open]];
    });
  });
}

/** The steps from home to each screen, by its short name. The last one opens it. */
export const screens = new Map([...routeSteps(), ...Object.entries(ownSteps)]);
