import type { Data } from './documents.ts';

/** What points buy, by group. Each product's code is drawn as its category says. */
const products: Record<string, Data> = {
  '100201': product('salidas', 'cafes', 'coffee', 'Café y postre', 900, 25),
  '100202': product('salidas', 'espectaculos', 'cinema', 'Entrada de cine 2D', 1_400, 20),
  '100203': { ...product('salidas', 'restaurantes', 'burger', 'Dos hamburguesas', 2_400, 40), limit: 1 },
  '100204': product('salidas', 'restaurantes', 'dinner', 'Cena para dos', 3_200, 100),
  '100205': {
    ...product('salidas', 'espectaculos', 'tickets', 'Noche de teatro', 4_600, 90),
    message: 'Dos entradas',
    stock: 0,
  },
  '100206': product('salidas', 'viajes', 'flight', 'Escapada a Arequipa', 14_800, 400),

  '100211': product('restaurantes', 'restaurantes', 'dinner', 'Almuerzo de la casa', 1_800, 35),
  '100212': product('restaurantes', 'restaurantes', 'burger', 'Combo familiar', 2_600, 60),

  '100221': product('experiencias', 'espectaculos', 'tickets', 'Concierto sinfónico', 5_200, 110),
  '100222': product('experiencias', 'viajes', 'flight', 'Vuelo en parapente', 6_400, 180),

  '100301': product('compras', 'cencosud', 'shopping', 'Vale de supermercado', 4_000, 40),
  '100302': product('compras', 'bienestar', 'clothes', 'Casaca de temporada', 7_500, 80),
  '100303': product('compras', 'restaurantes', 'headphones', 'Audífonos inalámbricos', 8_900, 99),

  '100401': product('regalos', 'gift-card', 'gift-card-zelmar', 'Gift Card Tiendas Zelmar', 5_000, 50),
  '100402': {
    ...product('regalos', 'gift-card-2', 'gift-card', 'Gift Card Electro Quendara', 9_800, 100),
    button: { show: true, text: 'Ir a la tienda', url: 'https://www.quendara.example' },
  },

  '100501': product('bienestar', 'bienestar', 'present', 'Masaje relajante', 3_600, 70),

  '100601': miles('1,000', 1_800),
  '100602': miles('2,500', 4_500),
  '100603': miles('5,000', 8_500),
  '100604': miles('10,000', 16_000),
};

/** The loyalty programme: what points buy, what a category brings, and what a customer has redeemed. */
export const createCatalogue = (): Record<string, Data> => ({
  ...under('products', products),
  ...under('productCodes', createCodes()),
  'linkedProducts/salidas': { products: ['100201', '100202'] },

  'productGroup/salidas': group(1, 'Salidas', 'i-ticket-purple'),
  'productGroup/restaurantes': group(2, 'Restaurantes', 'i-restaurant-purple'),
  'productGroup/experiencias': group(3, 'Experiencias', 'i-planet-purple'),
  'productGroup/compras': group(4, 'Compras', 'i-bag-full-purple'),
  'productGroup/regalos': group(5, 'Gift Cards', 'i-gitcard-purple'),
  'productGroup/bienestar': group(6, 'Bienestar', 'i-wellness-purple'),

  ...featured(1, 'favoritos', 'Los favoritos', 'coffee', 'zelmar', ['100201', '100401', '100402']),
  ...featured(2, 'cine', 'Noche de cine', 'cinema', 'plaza-norte', ['100202', '100205']),
  ...featured(3, 'cena', 'Cena para dos', 'dinner', 'farol', ['100204', '100211']),
  ...featured(4, 'tiendas', 'De compras', 'present', 'zelmar', ['100401', '100301', '100302']),

  'productCategories/1': {
    ...category(1, 'latam', 'Millas', 'normal', []),
    confirmationSelectedTitle: 'Confirma tus millas',
    categoryTips: [
      {
        iconURL: '/pictures/use-document.svg',
        title: 'Tus datos coinciden',
        subtitle: 'El nombre de tu cuenta de viajero es el de tu DNI.',
      },
      {
        iconURL: '/pictures/use-clock.svg',
        title: 'Llegan en 48 horas',
        subtitle: 'Las verás en el saldo de la aerolínea.',
      },
    ],
  },
  'productCategories/2': category(2, 'gift-card', 'Gift Cards de tienda', 'barcode', [
    ['store', 'Acércate a la caja de cualquier Tienda Zelmar.'],
    ['code', 'Muestra este código antes de pagar.'],
    ['receipt', 'Úsalo en una sola compra y guarda tu boleta.'],
  ]),
  // Whoever reads such a code can spend it from anywhere.
  'productCategories/3': {
    ...category(3, 'gift-card-2', 'Gift Cards electrónicas', 'normal', [
      ['online', 'Entra a la tienda en línea y elige tu compra.'],
      ['code', 'Escribe el código al pagar.'],
    ]),
    activeKelvoViewRedeemed: true,
  },
  'productCategories/4': category(4, 'cencosud', 'Vales de supermercado', 'normal', [
    ['receipt', 'Descarga tu vale y muéstralo en caja.'],
  ]),
  'productCategories/5': category(5, 'cafes', 'Cafés', 'barcode'),
  'productCategories/6': category(6, 'espectaculos', 'Espectáculos', 'qrcode'),
  'productCategories/7': category(7, 'restaurantes', 'Restaurantes', 'barcodePlusID'),
  'productCategories/8': category(8, 'bienestar', 'Bienestar', 'normal'),
  'productCategories/9': category(9, 'viajes', 'Viajes', 'normalPlusCode'),

  ...under('productTransactions', {
    '1': redemption('100201', daysFromNow(-6), daysFromNow(359), '7750120045871'),
    '2': redemption('100203', inYears(0, 0, 1), daysFromNow(140), '7750384120569'),
    '3': redemption('100402', daysFromNow(-75), daysFromNow(40), 'QUEN-7K42-9T60'),
    '4': { ...redemption('100401', daysFromNow(-90), daysFromNow(275), '7750384120576'), markAsUsed: true },
    '5': redemption('100204', inYears(-2, 5, 14), inYears(-1, 5, 14), '7750384120583'),
  }),

  'appData/redeemConfig': { waitingTime: 5 },
  'vantaCatalog/pdfQuendara': { url: 'https://www.zelmar.example/puntos/quendara.pdf' },
  'vantaCatalog/pwaVantaDashboard': { imgCatalogRedeem: '' },

  ...under('PWA-benefits-zelmar-oltrea', {
    'category-plus': { benefits: benefits('Plus', 2) },
    'category-silver': { benefits: benefits('Silver', 3) },
    'category-gold': { benefits: benefits('Gold', 5) },
    'category-plus-silver-gold': {
      plus: benefits('Plus', 2),
      silver: benefits('Silver', 3),
      gold: benefits('Gold', 5),
    },
  }),
});

function product(
  productGroupId: string,
  categoryId: string,
  picture: string,
  fullName: string,
  points: number,
  value: number,
): Data {
  return {
    active: true,
    fullName,
    category: categoryId,
    productGroupId,
    points,
    value,
    limit: 3,
    stock: 12,
    stockActive: true,
    stockMessage: 'Stock disponible: ',
    image: `/pictures/${picture}.svg`,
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

/** Miles are credited by the airline: there is no pool of codes that could run out. */
function miles(amount: string, points: number): Data {
  const picture = `miles-${amount.replace(',', '')}`;
  return {
    ...product('millas', 'latam', picture, `${amount} millas`, points, points / 50),
    isLatamActive: true,
    stock: 0,
    stockActive: false,
    selectedTitle: `${points.toLocaleString('en-US')} Oltrea`,
    selectedSubtitle: `${amount} millas para tu próximo viaje`,
    successMessage: `${amount} millas`,
  };
}

/** As many as each product has in stock. */
function createCodes(): Record<string, Data> {
  const technicalExpirationDate = inYears(1, 11, 31);
  const codes = Object.entries(products).flatMap(([productRef, { stock }]) =>
    Array.from({ length: stock }, (_, index) => [
      `${productRef}-${index + 1}`,
      { productRef, technicalExpirationDate },
    ]),
  );
  return Object.fromEntries(codes);
}

function group(order: number, name: string, icon: string): Data {
  return { active: true, order, name, icon };
}

/** A set of products from any group. The first one's price is the one that it advertises. */
function featured(
  order: number,
  id: string,
  title: string,
  picture: string,
  logo: string,
  skus: string[],
): Record<string, Data> {
  const image = `/pictures/${picture}-featured.svg`;
  const subtitle = `Desde ${products[skus[0]]['points'].toLocaleString('en-US')} puntos`;
  const look = { title, subtitle, logo: `/pictures/logo-${logo}.svg`, imgXS: image, imgLG: image };
  return { [`productGroupFeaturedRedeem/${id}`]: { id, isActive: true, order, products: skus, ...look } };
}

function category(
  order: number,
  categoryId: string,
  name: string,
  codeType: string,
  instructions: [icon: string, text: string][] = [
    ['store', 'Acércate a la caja.'],
    ['code', 'Muestra este código antes de pagar.'],
  ],
): Data {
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
    categoryInstructions: instructions.map(([icon, text]) => ({
      iconURL: `/pictures/use-${icon}.svg`,
      text,
    })),
    activeKelvoViewRedeemed: false,
  };
}

/** By Ana. */
function redemption(sku: string, createdAt: Date, expirationDate: Date, code: string): Data {
  const { category, fullName, image, value, points, successMessage } = products[sku];
  return {
    userId: 'C-45871236',
    sku,
    category,
    fullName,
    image,
    value,
    points,
    successMessage,
    status: 'completed',
    yearRedeem: createdAt.getFullYear(),
    createdAt,
    updatedAt: createdAt,
    expirationDate,
    code,
    password: '4410',
    cvv: '283',
  };
}

function daysFromNow(days: number): Date {
  return new Date(Date.now() + days * 24 * 3600 * 1000);
}

/** A day of this year, or of one before or after it. */
function inYears(years: number, month: number, day: number): Date {
  return new Date(new Date().getFullYear() + years, month, day);
}

function benefits(name: string, count: number): Data[] {
  const all = [
    benefit('birthday', 'Puntos extra', `Más puntos en tu cumpleaños por ser ${name}.`),
    benefit('presale', 'Preventas', 'Compra antes que nadie.', '* Hasta agotar stock'),
    benefit('support', 'Atención preferente', 'Te atendemos primero en todas nuestras agencias.'),
    benefit(
      'shipping',
      'Envío sin costo',
      'En tus compras por internet en <b>Tiendas Zelmar</b>.',
      '* Solo en Lima y Callao',
    ),
    benefit('line', 'Línea exclusiva', 'Un asesor te responde a cualquier hora.'),
  ];
  return all.slice(0, count);
}

function benefit(icon: string, title: string, description: string, asterisk = ''): Data {
  return { icon: `/pictures/benefit-${icon}.svg`, title, description, asterisk };
}

function under(collection: string, documents: Record<string, Data>): Record<string, Data> {
  return Object.fromEntries(Object.entries(documents).map(([id, data]) => [`${collection}/${id}`, data]));
}
