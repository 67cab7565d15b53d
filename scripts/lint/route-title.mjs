/** A page without a title would be called by the one before it, in the browser's tab and by screen readers. */
export const routeTitle = {
  meta: {
    type: 'problem',
    schema: [],
    messages: { missing: "A page's route needs its heading as `title`." },
  },
  create(context) {
    if (!context.filename.endsWith('.routes.ts')) return {};
    return {
      ObjectExpression(node) {
        const names = node.properties.map(({ key }) => key?.name);
        const opensPage = names.includes('component') || names.includes('loadComponent');
        // What frames other pages is called by them.
        if (!opensPage || names.includes('children') || names.includes('title')) return;
        context.report({ node, messageId: 'missing' });
      },
    };
  },
};
