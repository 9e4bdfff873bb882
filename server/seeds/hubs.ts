import type { HubConfiguration, PaymentConfiguration } from '../schema/types.generated.ts';
import type { DayKey, Hub, OpeningInterval, Polygon } from '../world/shop.ts';

type Shared = Pick<
  Hub,
  | 'country'
  | 'timeZone'
  | 'fullAddress'
  | 'coordinates'
  | 'currencyCode'
  | 'currencySymbol'
  | 'taxRate'
  | 'deliveryConfiguration'
>;

/** A core and a plus hub, which share everything but their ids, delivery areas and times. */
interface Place extends Shared {
  ids: [core: string, plus: string];
  areas: [core: Polygon[], plus: Polygon[]];
  opening: OpeningInterval;
  /** Overrides of `settings` for this city. */
  ownSettings: HubConfiguration;
  /** Overrides of `payments` for this city. */
  ownPayments: PaymentConfiguration;
  minCardPayment: number;
}

const saoPaulo: Polygon = {
  outer: [
    [-23.485, -46.735],
    [-23.478, -46.66],
    [-23.49, -46.59],
    [-23.535, -46.55],
    [-23.6, -46.565],
    [-23.655, -46.62],
    [-23.665, -46.69],
    [-23.63, -46.745],
    [-23.56, -46.76],
  ],
  // A hole in the delivery area: the city airport.
  inner: [
    [
      [-23.618, -46.664],
      [-23.618, -46.652],
      [-23.636, -46.649],
      [-23.636, -46.661],
    ],
  ],
};

const guarulhos: Polygon = {
  outer: [
    [-23.44, -46.57],
    [-23.43, -46.5],
    [-23.49, -46.49],
    [-23.5, -46.55],
  ],
  inner: [],
};

const santoAndre: Polygon = {
  outer: [
    [-23.63, -46.56],
    [-23.63, -46.5],
    [-23.7, -46.5],
    [-23.7, -46.57],
  ],
  inner: [],
};

const ciudadDeMexico: Polygon = {
  outer: [
    [19.465, -99.21],
    [19.47, -99.13],
    [19.45, -99.1],
    [19.4, -99.095],
    [19.35, -99.12],
    [19.335, -99.18],
    [19.36, -99.225],
    [19.42, -99.235],
  ],
  inner: [],
};

const places: Place[] = [
  {
    ids: ['hub-br-sao-paulo', 'hub-br-sao-paulo-plus'],
    country: 'BR',
    timeZone: 'America/Sao_Paulo',
    opening: { open: '00:00', close: '23:59' },
    fullAddress: {
      line1: 'Rua Augusta, 2200',
      line2: 'Cerqueira César',
      postalCode: '01412-100',
      city: 'São Paulo',
      provinceCode: 'SP',
      countryName: 'Brasil',
      countryCode: 'BR',
    },
    coordinates: { lat: -23.5607, lng: -46.6631 },
    areas: [
      [saoPaulo, guarulhos],
      [saoPaulo, santoAndre],
    ],
    currencyCode: 'BRL',
    currencySymbol: 'R$',
    taxRate: 0,
    deliveryConfiguration: {
      name: 'Taxa de entrega',
      value: 9.9,
      movDeliveryIntervals: '60,120',
      aboveMOVIntervals: '4.9,0',
      freeDeliveryTokenEnabled: true,
      freeDeliveryTokenName: 'Entrega grátis',
    },
    ownPayments: {
      POS_MaximumPaymentAmount: 800,
      POS_MinimumPaymentAmount: 20,
      PIX_EnablePayment: true,
    },
    minCardPayment: 1,
    ownSettings: {
      deliveryAreaName: 'São Paulo',
      refereeReward: 'R$ 30',
      advocateReward: 'R$ 15',
      orderMinAmount: 20,
      movReferralCode: 60,
    },
  },
  {
    ids: ['hub-mx-ciudad-de-mexico', 'hub-mx-ciudad-de-mexico-plus'],
    country: 'MX',
    timeZone: 'America/Mexico_City',
    opening: { open: '07:00', close: '23:00' },
    fullAddress: {
      line1: 'Avenida Álvaro Obregón 151',
      line2: 'Roma Norte',
      postalCode: '06700',
      city: 'Ciudad de México',
      provinceCode: 'CDMX',
      countryName: 'México',
      countryCode: 'MX',
    },
    coordinates: { lat: 19.4189, lng: -99.1613 },
    areas: [[ciudadDeMexico], [ciudadDeMexico]],
    currencyCode: 'MXN',
    currencySymbol: '$',
    taxRate: 0.16,
    deliveryConfiguration: {
      name: 'Costo de envío',
      value: 35,
      movDeliveryIntervals: '200,400',
      aboveMOVIntervals: '19,0',
      freeDeliveryTokenEnabled: true,
      freeDeliveryTokenName: 'Envío gratis',
    },
    ownPayments: {
      POS_MaximumPaymentAmount: 3000,
      POS_MinimumPaymentAmount: 80,
      PIX_EnablePayment: false,
    },
    minCardPayment: 5,
    ownSettings: {
      allowIncompleteAddress: true,
      deliveryAreaName: 'Ciudad de México',
      displayTaxValue: true,
      refereeReward: '$120',
      advocateReward: '$60',
      orderMinAmount: 80,
      movReferralCode: 240,
    },
  },
];

/** The same for both assortments of a place: the app compares some of them. */
const settings = {
  allowIncompleteAddress: false,
  appVersionMobileVerification: '1.0.0',
  deliveryMode: 'INSTANT_OR_SCHEDULED',
  deliveryModePlus: 'SCHEDULED_ONLY',
  disableAdjustCheckoutEvents: true,
  disableInfinityScrollOnCategoryScreen: false,
  displayAgeVerification: true,
  displayNewsletterConsent: true,
  displayRecommendations: true,
  displayTaxValue: false,
  enableCampaignVondSorting: true,
  enableDeleteCard: true,
  enableIdentificationInfo: false,
  enableInvoicing: true,
  enableT1toCart: true,
  enableTooltipSuperTovu: true,
  isGrossPrice: true,
  locationMatchingAddressThreshold: 500,
  logLevel: 'debug',
  loyaltyDefaultMultiplier: 2,
  minsLateDeliveryThreshold: 10,
  preSelectedTipPercentage: 0,
  showAgeVerificationAfterLogin: false,
  showBackSoonCategory: true,
  showBundles: true,
  showCartRecommendedProducts: true,
  showCoreAssortment: true,
  showFreeDeliveries: true,
  showMovDeliveryIntervals: true,
  showNativeCheckoutProductList: true,
  showProductAttributes: true,
  showProgressiveProfiling_Home: true,
  showProgressiveProfiling_PostOrder: true,
  showSoonToExpire: true,
  showWebApp: true,
  tipPercentageOptions: [5, 10, 15],
  tipsEnabled: true,
  tovuPlusV1: true,
  trackRider: true,
  triggerMobileVerification: false,
  useWebViewCheckout: false,
};

const payments = {
  Payment_FailureMessageEnabled: true,
  Payment_FailureStaticCode: 'payment_failure',
  PSE_EnablePayment: false,
  POS_EnablePayment: false,
  POS_MinimumMobileAppVersion: '1.0.0',
  GooglePay_EnablePayment: true,
  ApplePay_EnablePayment: true,
};

const days: DayKey[] = ['Su', 'M', 'T', 'W', 'Th', 'F', 'Sa'];

export function seedHubs(): Map<string, Hub> {
  const hubs = places.flatMap(
    ({ ids, areas, opening, ownSettings, ownPayments, minCardPayment, ...shared }): Hub[] => {
      const [coreId, plusId] = ids;
      const [coreAreas, plusAreas] = areas;
      const hub: Omit<Hub, 'id' | 'assortment' | 'pairedHubId' | 'areas' | 'eta'> = {
        ...shared,
        hubConfiguration: { ...settings, ...ownSettings },
        paymentConfiguration: { ...payments, ...ownPayments },
        socialConfiguration: {
          showAppleLogin: false,
          showFacebookLogin: false,
          showGoogleLogin: false,
        },
        refundWalletConfiguration: {
          RefundWallet_EnablePaymentsFromWallet: true,
          RefundWallet_EnableRefundsIntoWallet: true,
          RefundWallet_DefaultTargetForRefunds: 'REFUND_WALLET',
          MinPaymentAmount_Cards: minCardPayment,
        },
        weekHours: Object.fromEntries(days.map((day) => [day, [opening]])) as Hub['weekHours'],
        doors: 'clock',
        isServing: true,
      };
      const calm = { type: 'DEFAULT' as const, comment: '' };
      return [
        {
          ...hub,
          id: coreId,
          assortment: 'core',
          pairedHubId: plusId,
          areas: coreAreas,
          eta: { mins: 14, ...calm },
        },
        {
          ...hub,
          id: plusId,
          assortment: 'plus',
          pairedHubId: coreId,
          areas: plusAreas,
          eta: { mins: 120, ...calm },
        },
      ];
    },
  );
  return new Map(hubs.map((hub) => [hub.id, structuredClone(hub)]));
}
