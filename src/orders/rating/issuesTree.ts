import type { OrderRatingIssue, OrderRatingTree } from './orderRatingRecords';

type IssueRow = [type: string, en: string, es: string, pt: string];

interface GroupRows {
  parent: IssueRow;
  subIssues?: IssueRow[];
  canSelectProducts?: boolean;
  hasOther?: boolean;
}

// prettier-ignore
const groups: GroupRows[] = [
  {
    parent: ['productIssues', 'Problem with the product', 'Problema con productos', 'Problema com produtos'],
    subIssues: [
      ['Poor quality products', 'Poor quality', 'Productos dañados', 'Produto danificado'],
      ['Temperature', 'Temperature', 'Temperatura', 'Temperatura'],
      ['Wrong products', 'Wrong products', 'Productos equivocados', 'Produto errado'],
      ['Missing products', 'Missing products', 'Productos faltantes', 'Produto faltando'],
    ],
    canSelectProducts: true,
  },
  {
    parent: ['deliveryIssues', 'Problem with delivery', 'Problema con entrega', 'Problema com a entrega'],
    subIssues: [
      ['Rider was late', 'Order late', 'Repartidor llegó tarde', 'Atraso'],
      ['Never arrived', 'Never arrived', 'Nunca llegó', 'Pedido não foi entregue'],
      ['Rider was unprofessional', 'Problem with the rider', 'Repartidor no fue profesional', 'Problema com o entregador'],
    ],
  },
  {
    parent: ['checkoutIssues', 'Problem with the app', 'Problema con app', 'Problema com o aplicativo'],
    subIssues: [
      ['Difficulty using the app', 'Difficulty using the app', 'Dificultad para navegar por la app', 'Dificuldade em mexer no app'],
      ['Payment issue', 'Payment issue', 'Problemas con los pagos', 'Problema no pagamento'],
      ['Customer support', "Support didn't work", 'Atención al cliente', 'Suporte não funcionou'],
      ['High prices', 'High prices', 'Altos precios', 'Preços altos'],
      ['Product availability', 'Product availability', 'Disponibilidad de producto', 'Disponibilidade do produto'],
    ],
  },
  { parent: ['otherIssue', 'Other', 'Otro', 'Outro motivo'], hasOther: true },
];

/** The issues that a customer can report, in English, Spanish or otherwise Portuguese. */
export function getMockServerOrderRatingTree(locale: string): OrderRatingTree {
  const toIssue = ([type, en, es, pt]: IssueRow): OrderRatingIssue => {
    if (locale.startsWith('en')) return { type, label: en };
    return { type, label: locale.startsWith('es') ? es : pt };
  };
  return groups.map(({ parent, subIssues = [], canSelectProducts = false, hasOther = false }) => ({
    parent: toIssue(parent),
    subIssues: subIssues.map(toIssue),
    canSelectProducts,
    hasOther,
  }));
}
