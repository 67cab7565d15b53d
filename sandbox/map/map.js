// The maps provider's script: a picture of some city, with pins where they belong.
(() => {
  const SVG = 'http://www.w3.org/2000/svg';
  const TILE = 256;

  /** Metres east and north of whoever asks, and what the provider knows of the place. */
  const surroundings = [
    [160, 310, 'Plaza Quendara', 'Calle Los Laureles 214, San Isidro'],
    [-290, 180, 'Galería Alameda', 'Av. Petit Thouars 3180, San Isidro'],
    [330, -120, 'Mercado del Parque', 'Lima'],
    [-120, -260, 'Centro Comercial Mirador', 'Av. Arenales 2610, Lince'],
    [-420, -380, 'Óvalo Central', undefined],
  ];

  function draw(name, attributes, ...children) {
    const element = document.createElementNS(SVG, name);
    Object.entries(attributes).forEach(([key, value]) => element.setAttribute(key, value));
    element.append(...children);
    return element;
  }

  function drawCity() {
    const streets = [];
    for (let at = -1500; at <= 1500; at += 66) {
      const width = at % 264 ? 7 : 18;
      streets.push(draw('path', { d: `M${at} -1500V1500M-1500 ${at * 1.2}H1500`, 'stroke-width': width }));
    }
    streets.push(draw('path', { d: 'M-1500 950L1500 -1150', 'stroke-width': 24 }));
    const parks = draw('path', { d: 'M73 -152h118v74h-118zM-125 85h118v150h-118z', fill: '#d4e7db' });
    const city = draw('g', { transform: 'rotate(-9)', stroke: '#fff' }, parks, ...streets);
    parks.setAttribute('stroke', 'none');
    const picture = draw('svg', { viewBox: '-1000 -1000 2000 2000', width: 2000, height: 2000 }, city);
    Object.assign(picture.style, { position: 'absolute', inset: 'calc(50% - 1000px)' });
    return picture;
  }

  function project({ lat, lng }, zoom) {
    const size = TILE * 2 ** zoom;
    const y = Math.log(Math.tan(Math.PI / 4 + (lat * Math.PI) / 360));
    return [(size * (lng + 180)) / 360, (size * (1 - y / Math.PI)) / 2];
  }

  class Map {
    constructor(ground, { center, zoom }) {
      Object.assign(this, { ground, center, zoom });
      Object.assign(ground.style, { position: 'relative', overflow: 'hidden', background: '#e2dfe8' });
      ground.replaceChildren(drawCity());
    }
  }

  class Size {
    constructor(width, height) {
      Object.assign(this, { width, height });
    }
  }

  class Marker {
    constructor({ map, position, title, icon }) {
      const [x, y] = project(position, map.zoom);
      const [centerX, centerY] = project(map.center, map.zoom);
      this.button = document.createElement('button');
      this.button.type = 'button';
      this.button.title = title;
      this.button.setAttribute('aria-label', title);
      Object.assign(this.button.style, {
        position: 'absolute',
        left: `calc(50% + ${x - centerX}px)`,
        top: `calc(50% + ${y - centerY}px)`,
        transform: 'translate(-50%, -100%)',
      });
      if (icon) this.setIcon(icon);
      else {
        const drop = 'M14.5 36C12 31 0 24.5 0 14.5a14.5 14.5 0 0 1 29 0C29 24.5 17 31 14.5 36z';
        const pin = [
          draw('path', { d: drop, fill: '#e25950' }),
          draw('circle', { cx: 14.5, cy: 14.5, r: 5, fill: '#fff' }),
        ];
        this.button.append(draw('svg', { width: 29, height: 36 }, ...pin));
      }
      map.ground.append(this.button);
    }

    addListener(event, listener) {
      this.button.addEventListener(event, listener);
    }

    setIcon({ url, scaledSize: { width, height } }) {
      const picture = Object.assign(new Image(width, height), { src: url, alt: '' });
      picture.style.display = 'block';
      this.button.replaceChildren(picture);
    }
  }

  /** Finds the same few places around any position, whatever is looked for. */
  class PlacesService {
    places = {};

    nearbySearch({ location }, answer) {
      const results = surroundings.map(([east, north, name, vicinity], index) => {
        const lat = location.lat + north / 111_000;
        const lng = location.lng + east / 109_000;
        const geometry = { location: { lat: () => lat, lng: () => lng } };
        return { place_id: `place-${index}`, name, vicinity, geometry };
      });
      results.forEach((place) => (this.places[place.place_id] = place));
      setTimeout(() => answer(results, 'OK'));
    }

    getDetails({ placeId }, answer) {
      const place = this.places[placeId];
      setTimeout(() => answer(place ?? null, place ? 'OK' : 'NOT_FOUND'));
    }
  }

  const places = { PlacesService, RankBy: { PROMINENCE: 0, DISTANCE: 1 } };
  window.google = { maps: { Map, Marker, Size, places } };
})();
