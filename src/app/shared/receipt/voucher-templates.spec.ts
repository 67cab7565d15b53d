import { VoucherTemplates } from './voucher-templates';

it.each(Object.entries(VoucherTemplates))('%s starts clean after another was filled', (_, template) => {
  const create = () => template({} as never);
  const clean = JSON.stringify(create());

  const { card, leftButton } = create();
  card.header.dynamicText = 'S/ 100.00';
  [...card.leftSide, ...card.rightSide, ...card.footerLeftSide].forEach(
    (cell) => (cell.content = 'Lo sentimos'),
  );
  leftButton.customState['account'] = '0012345678';

  expect(JSON.stringify(create())).toBe(clean);
});
