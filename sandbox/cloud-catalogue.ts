import type { Data } from './documents.ts';

const today = new Date();
const nextYear = new Date(today.getFullYear() + 1, 11, 31);

/** The loyalty programme: what points buy, what a category brings, and what a customer has redeemed. */
export const catalogue: Record<string, Data> = {
  'products/100201': product('Café y postre', 'gift-card-2', 'salidas', 900, 25),
  'products/100202': product('Entrada de cine 2D', 'gift-card-2', 'salidas', 1_400, 20),
  'products/100301': product('Gift Card Tiendas Zelmar', 'gift-card', 'compras', 5_000, 50),
  'products/100302': { ...product('Gift Card Restaurantes', 'gift-card', 'compras', 9_800, 100), stock: 0 },
  'linkedProducts/salidas': { products: ['100201', '100202'] },
  'productCodes/1': { productRef: '100201', technicalExpirationDate: nextYear },
  'productCodes/2': { productRef: '100202', technicalExpirationDate: nextYear },
  'productCodes/3': { productRef: '100301', technicalExpirationDate: nextYear },

  'productGroup/salidas': { active: true, name: 'Salidas', icon: 'i-planet-purple', order: 1 },
  'productGroup/compras': { active: true, name: 'Compras', icon: 'i-gitcard-purple', order: 2 },
  'productGroupFeaturedRedeem/favoritos': {
    id: 'favoritos',
    isActive: true,
    order: 1,
    title: 'Los favoritos',
    subtitle: 'Desde 900 puntos',
    products: ['100201', '100301'],
  },
  'productCategories/1': category(1, 'gift-card-2', 'Gift Cards electrónicas', 'barcode'),
  'productCategories/2': category(2, 'gift-card', 'Gift Cards de tienda', 'normal'),

  'productTransactions/1': {
    userId: 'C-45871236',
    sku: '100201',
    category: 'gift-card-2',
    fullName: 'Café y postre',
    points: 900,
    value: 25,
    status: 'completed',
    yearRedeem: today.getFullYear(),
    createdAt: new Date(today.getTime() - 6 * 24 * 3600 * 1000),
    updatedAt: new Date(today.getTime() - 6 * 24 * 3600 * 1000),
    expirationDate: nextYear,
    code: '7750120045871',
    password: '4410',
  },

  'appData/redeemConfig': { waitingTime: 5 },
  'vantaCatalog/pdfQuendara': { url: 'https://www.zelmar.example/puntos/quendara.pdf' },
  'vantaCatalog/pwaVantaDashboard': { imgCatalogRedeem: '' },

  'PWA-benefits-zelmar-oltrea/category-plus': { benefits: benefits('Plus') },
  'PWA-benefits-zelmar-oltrea/category-silver': { benefits: benefits('Silver') },
  'PWA-benefits-zelmar-oltrea/category-gold': { benefits: benefits('Gold') },
  'PWA-benefits-zelmar-oltrea/category-plus-silver-gold': {
    plus: benefits('Plus'),
    silver: benefits('Silver'),
    gold: benefits('Gold'),
  },
};

function product(fullName: string, categoryId: string, group: string, points: number, value: number): Data {
  return {
    active: true,
    fullName,
    category: categoryId,
    productGroupId: group,
    points,
    value,
    limit: 3,
    stock: 1,
    stockActive: true,
    stockMessage: 'Stock disponible: ',
    image: '',
    message: `Vale por S/ ${value}`,
    selectedTitle: `S/ ${value}`,
    selectedSubtitle: fullName,
    successMessage: 'Disfrútalo cuando quieras.',
    errorMessages: {
      outOfStock: 'Se agotó por ahora',
      limitExceeded: 'Ya lo canjeaste las veces permitidas este año',
    },
    termsAndConditionsPDF: '',
    termsAndConditionsURL: 'https://www.zelmar.example/puntos/terminos',
    daysToRedeemBeforeItExpires: 0,
  };
}

function category(order: number, categoryId: string, name: string, codeType: string): Data {
  return {
    active: true,
    order,
    categoryId,
    name,
    codeType,
    bannerText: 'Canjea tus Zelmar Oltrea en minutos',
    modalMessage: 'Muestra este código en caja',
    categoryTermsConditions: [{ title: 'Vigencia', text: 'El vale no se puede cambiar por dinero.' }],
    categoryTips: [],
    categoryInstructions: [],
    activeKelvoViewRedeemed: false,
  };
}

function benefits(name: string): Data[] {
  return [
    {
      icon: '',
      title: 'Puntos extra',
      description: `Más puntos en tu cumpleaños por ser ${name}.`,
      asterisk: '',
    },
    {
      icon: '',
      title: 'Preventas',
      description: 'Compra antes que nadie.',
      asterisk: '* Hasta agotar stock',
    },
  ];
}
