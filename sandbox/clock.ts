// The bank lives by Peru's clocks, wherever it runs.
process.env['TZ'] = 'America/Lima';
