/*
 * Builds the fallback content of the front page from one template, filled in with texts, a picture
 * and a background. Each page shows a single local service that leads to a new FTL booking, and
 * keeps its news section hidden.
 */
import type { FrontPageContent } from '@common/state/types';

/**
 * `news` is needed although its section is hidden, because the name is still part of the content.
 */
type Texts = { services: string; title: string; content: string; news: string };

/**
 * `image` is a number because React Native's bundler turns a required picture into an asset id.
 * The background stays a plain file name here. `satisfies` checks the shape and keeps the narrower
 * type.
 */
const page = (texts: Texts, image: number, background_image: string) =>
  ({
    main_services: {
      name: texts.services,
      isLocal: true,
      show: true,
      body: [
        {
          title: texts.title,
          content: texts.content,
          data_type: 'FTL',
          url: '/bookings/new?ftl=true',
          target: '',
          moe_event: 'Select FTL On Front Page',
          image,
          label: '',
          appsflyer_event: '',
        },
      ],
    },
    what_new: { name: texts.news, show: false },
    background_image,
  }) satisfies FrontPageContent;

/** The front page for a host that gives none, by language. Only "en" has a page for one country. */
export const frontPageDefault = {
  id: page(
    {
      services: 'Layanan Utama',
      title: 'Pesan Kendaraan',
      content: 'Pesan kendaraan untuk ekspedisi FTL. Harga termasuk sopir, bensin, layanan.',
      news: 'Apa yang baru',
    },
    require('../assets/images/ftl.jpg'),
    'id-map.png',
  ),
  'en-id': page(
    {
      services: 'Main services',
      title: 'Book Vehicle',
      content: 'Book a vehicle for a route or a day (FTL). Price includes driver, fuel, service.',
      news: "What's New",
    },
    require('../assets/images/ftl.jpg'),
    'id-map.png',
  ),
  en: page(
    {
      services: 'Main services',
      title: 'Book Vehicle',
      content: 'Our core service. Book a vehicle for a route or a day.',
      news: "What's New",
    },
    require('../assets/images/book-vehicle.jpg'),
    'ph-map.png',
  ),
};
