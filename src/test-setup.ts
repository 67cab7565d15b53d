// A busy machine takes its time to fetch what the code under a test loads on first use.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

// What is still on its way when the last test ends would arrive after its window is gone.
afterAll(() => vi.dynamicImportSettled());
