import { writeDay } from './debts.ts';
import type { Data } from './documents.ts';

const SAN_ISIDRO = { lat: -12.0925, lng: -77.0302, address: 'Av. Javier Prado Este 1010, San Isidro' };
const MIRAFLORES = { lat: -12.1219, lng: -77.0305, address: 'Av. José Pardo 640, Miraflores' };
const AREQUIPA = { lat: -16.3955, lng: -71.5366, address: 'Calle Jerusalén 118, Arequipa' };

const personalCode = { codeSubType: 'variable', ...button('Quiero mi código', 'newcode') };

/** Promotions of every kind, each list in the order of their last days. */
export const createPromotions = (): Record<string, Data> => ({
  'promotionsType/comer': section(1, 'Para comer', 'eat'),
  'promotionsType/comprar': section(2, 'Para comprar', 'buy'),
  'promotionsType/regionales': section(3, 'Cerca de ti', 'near'),
  'promotionsType/personal': section(4, 'Solo para ti', 'personal'),

  'promotions/cafe': promotion('comer', 20, 'coffee', {
    sale: ['Café y postre', 'Café Alameda', '2x1'],
    record: { hasCode: true },
    details: {
      subtitle: 'Pide un café y un postre, y llévate otros dos.',
      codeSubType: 'unique',
      codeType: 'barcode',
      uniqueCode: '7750384120569',
    },
  }),
  'promotions/hamburguesas': promotion('comer', 25, 'burger', {
    sale: ['Dos hamburguesas clásicas', 'Restaurante El Farol', 'S/ 24.90', 'S/ 39.80'],
    slide: [1, 'Solo este fin de semana'],
    record: { hasCode: true, isSearchable: true, searchKeyword: 'Restaurante El Farol' },
    details: {
      ...personalCode,
      codeType: 'normal',
      isZelmarMastercardRequiredForCode: true,
      isCtsAccountRequiredForCode: true,
      subtitle: 'Con papas fritas y una bebida para cada uno. Muestra tu código antes de pedir.',
      description: [
        { icon: 'i-question', label: 'Solo este fin de semana' },
        { icon: 'i-credit-card', label: 'Pagando con tu Tarjeta Zelmar Mastercard' },
        { icon: 'i-branch-office', label: 'En todos los restaurantes El Farol' },
      ],
      termsDescription: 'Un código por cliente, para una sola compra.',
      termsExample: 'si pides dos combos, el precio de promoción vale para el primero.',
      buttonTitle: 'Ver más',
      buttonRedirect: 'https://www.elfarol.example',
    },
  }),

  'promotions/audifonos': promotion('comprar', 30, 'headphones', {
    sale: ['Audífonos inalámbricos', 'Electro Quendara', 'S/ 99.00', 'S/ 179.00'],
    slide: [4, 'Cierra el domingo'],
    record: { hasCode: true },
    details: {
      subtitle: 'Para quienes ahorran con nosotros. El código vale en la tienda y en la web.',
      codeSubType: 'unique',
      codeType: 'qrcode',
      uniqueCode: 'QUENDARA-99',
      isPlusAccountRequiredForCode: true,
      isSimpleAccountRequiredForCode: true,
      ...button('Comprar en la web', 'https://www.quendara.example'),
    },
  }),
  'promotions/casacas': promotion('comprar', 60, 'clothes', {
    sale: ['Casacas y polos', 'Tiendas Zelmar', '40% dscto.'],
    slide: [3, 'Nueva temporada'],
    details: {
      subtitle: 'Inscríbete y el descuento se aplica solo, al pagar con cualquiera de tus tarjetas.',
      ...button('Inscribirme', 'subscribe'),
    },
  }),

  'promotions/cine': promotion('regionales', 35, 'cinema', {
    sale: ['Entrada 2D y canchita', 'Cine Plaza Norte', 'S/ 18.00', 'S/ 32.00'],
    slide: [2, 'Noche de cine'],
    record: { isSearchable: true, location: SAN_ISIDRO },
    details: { subtitle: 'De lunes a jueves, en todas las funciones.', ...button('Pagar mi tarjeta', 'pay') },
  }),
  'promotions/mercado': promotion('regionales', 45, 'shopping', {
    sale: ['Compras del mes', 'Supermercado Quendara', '15% dscto.'],
    record: { hasCode: true, isSearchable: true, location: MIRAFLORES },
    details: {
      ...personalCode,
      codeType: 'barcode',
      isZelmarCardRequiredForCode: true,
      subtitle: 'En una sola compra, hasta S/ 400.00.',
    },
  }),
  'promotions/picanteria': promotion('regionales', 50, 'dinner', {
    sale: ['Almuerzo para dos', 'Picantería La Chacra', 'S/ 45.00', 'S/ 68.00'],
    record: { isSearchable: true, location: AREQUIPA },
    details: { subtitle: 'De martes a domingo, con una jarra de chicha morada.' },
  }),

  'promotions/aniversario': promotion('personal', 90, 'present', {
    sale: ['Tu regalo de aniversario', 'Tiendas Zelmar', 'S/ 30.00'],
    record: { isGlobal: false, hasCode: true },
    details: {
      ...personalCode,
      codeType: 'qrcode',
      subtitle: 'Gracias por un año más con nosotros. Un código cada mes, para lo que quieras.',
    },
  }),
  'promotionDnis/1': { userId: 'C-41530762', promotionId: 'aniversario' },

  'promotionCodes/hamburguesas': { codes: ['FAROL7K42', 'FAROL3M18', 'FAROL9T60'] },
  'promotionCodes/mercado': { codes: ['7750391847206', '7750391847213'] },
  'promotionCodes/aniversario': { codes: ['REGALO-5T81', 'REGALO-2K96', 'REGALO-8M37'] },
});

interface Details {
  /** Title, shop, price, and what it was before. */
  sale: [string, string, string, string?];
  /** Place in the slider, and its label. */
  slide?: [number, string];
  record?: Data;
  details: Data;
}

function promotion(
  promotionType: string,
  days: number,
  picture: string,
  { sale: [title, subtitle, currentSale, previousSale = ''], slide, record, details }: Details,
): Data {
  const image = `/pictures/${picture}.svg`;
  const today = new Date();
  const expirationDate = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, 23, 59);
  return {
    active: true,
    isGlobal: true,
    isSearchable: false,
    promotionType,
    expirationDate,
    ...record,
    list: {
      title,
      subtitle,
      currentSale,
      previousSale,
      image,
      ...(slide && { featuredProduct: true, slideOrder: slide[0], slideTag: slide[1], slideImage: image }),
    },
    details: {
      title,
      currentSale,
      previousSale,
      image,
      termsHighlight: `Válido hasta el ${writeDay(expirationDate)}.`,
      termsDescription: 'Sujeto a stock.',
      conditions: 'No se acumula con otras promociones ni se cambia por dinero.',
      ...details,
    },
  };
}

function button(linkText: string, dynamicUrl: string): Data {
  return { showLink: true, linkText, dynamicUrl };
}

function section(order: number, title: string, picture: string): Data {
  return { order, title, icon: `/pictures/type-${picture}.svg` };
}
