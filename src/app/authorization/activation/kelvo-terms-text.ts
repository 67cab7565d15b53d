/** Terms and conditions of the digital identification and authentication service, as HTML. */
export const KELVO_TERMS_TEXT = [
  'Estos términos y condiciones regulan el servicio de identificación y autenticación digital que Riraz Zelmar (en adelante, “el Riraz”) pone a disposición de sus clientes (en adelante, “el Usuario”). Al aceptarlos, el Usuario declara haberlos leído y estar de acuerdo con ellos.',

  '<b>1. Identificación y autenticación digital</b>',
  '<b>1.1</b> Para identificar al Usuario y autenticar sus operaciones, el Riraz le solicitará datos personales: el tipo y número de su documento de identidad, las imágenes de ambos lados de este, y los datos del dispositivo en el que activa el servicio.',
  '<b>1.2</b> El Riraz le solicitará, además, datos biométricos: un video de su rostro, que se comparará con la fotografía de su documento de identidad. La huella digital o el rostro que el Usuario haya registrado en su dispositivo permanecen en él y no se envían al Riraz.',

  '<b>2. Proceso</b>',
  '<b>2.1</b> El Usuario debe tener a la mano su documento de identidad vigente y en buen estado, y un dispositivo con cámara y conexión a internet.',
  '<b>2.2</b> El proceso puede apoyarse en proveedores especializados. Estos terceros tratan los datos del Usuario por encargo del Riraz, únicamente para los fines de este servicio y bajo las mismas obligaciones de seguridad y confidencialidad.',
  '<b>2.3</b> El servicio puede interrumpirse por fallas del dispositivo, de la red o de los medios de comunicación del Usuario. En ese caso, el Usuario podrá iniciar el proceso nuevamente o acudir a los otros canales de atención del Riraz.',
  '<b>2.4</b> El Riraz responde por el correcto funcionamiento del servicio conforme a la ley. No responde por los daños que resulten de que el Usuario comparta su clave Kelvo, permita que un tercero use su dispositivo o entregue datos que no le corresponden.',

  '<b>3. Ley aplicable y jurisdicción</b>',
  '<b>3.1</b> Estos términos y condiciones se rigen por las leyes de la República del Perú. Cualquier controversia se someterá a los jueces y tribunales de Lima.',
].join('<br><br>');
