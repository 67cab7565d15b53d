import type { ModalOptions } from '@app/shared/modal/modal-options';

const POSITIONS = [
  'Presidentes de la República y jefes de Estado.',
  'Presidente del Consejo de Ministros, ministros, viceministros y secretarios generales del Poder Ejecutivo.',
  'Gobernadores regionales, alcaldes y demás autoridades, consejeros, regidores y gerentes de los gobiernos regionales y locales.',
  'Congresistas o parlamentarios, y los altos funcionarios del Congreso.',
  'Presidentes, jueces y altos funcionarios del Poder Judicial, y sus equivalentes del fuero militar.',
  'Fiscal de la Nación y fiscales superiores, y sus equivalentes del fuero militar.',
  'Comandantes generales de la Marina de Guerra, la Fuerza Aérea y el Ejército, director general de la Policía Nacional y cargos similares.',
  'Gerentes generales, gerentes de primera línea y directores de empresas con participación mayoritaria del Estado, como la banca de desarrollo o las cajas municipales.',
  'Máxima autoridad, directores, miembros del directorio, secretarios generales, jefes de gabinete y asesores de organismos públicos, reguladores, supervisores y organismos constitucionalmente autónomos.',
  'Embajadores, cónsules y ministros plenipotenciarios.',
  'Funcionarios de los organismos de contrataciones públicas, y responsables de tesorería, presupuesto, finanzas y logística del sector público.',
  'Máxima autoridad y directores de organizaciones internacionales, es decir, de las creadas por acuerdos entre Estados y reconocidas por la ley de sus miembros.',
  'Fundadores, miembros directivos, representantes legales, contadores, tesoreros y candidatos de partidos políticos y alianzas electorales.',
  'Colaboradores directos de las personas anteriores que son la máxima autoridad de su institución. Son colaboradores directos quienes las asesoran o deciden en su nombre.',
];

/** Who counts as politically exposed. */
export const PEP_INFORMATION: ModalOptions = {
  title: 'Cargos públicos importantes o funciones importantes en una organización internacional',
  message: `<ol>${POSITIONS.map((position) => `<li>${position}</li>`).join('')}</ol>`,
  icon: 'i-viewdoc-pink',
  primaryButtonText: 'Cerrar',
};
