import type { MapStyleRule } from '@/platform/map';
import { COLORS_V2 } from '@/ui/theme';

const { black } = COLORS_V2.primary;

export function GoogleMapsStyleDark(showLabels: boolean): MapStyleRule[] {
  const visibility = showLabels ? 'on' : 'off';
  return [
    {
      featureType: 'all',
      elementType: 'labels.text.fill',
      stylers: [{ saturation: 36 }, { color: black }, { lightness: 40 }, { visibility }],
    },
    {
      featureType: 'all',
      elementType: 'labels.text.stroke',
      stylers: [{ visibility }, { color: black }, { lightness: 16 }],
    },
    { featureType: 'all', elementType: 'labels.icon', stylers: [{ visibility: 'off' }] },
    { featureType: 'administrative', elementType: 'geometry.fill', stylers: [{ color: black }, { lightness: 20 }] },
    {
      featureType: 'administrative',
      elementType: 'geometry.stroke',
      stylers: [{ color: black }, { lightness: 17 }, { weight: 1.2 }],
    },
    { featureType: 'administrative', elementType: 'labels', stylers: [{ visibility: 'off' }] },
    { featureType: 'administrative.country', elementType: 'all', stylers: [{ visibility: 'simplified' }] },
    { featureType: 'administrative.country', elementType: 'geometry', stylers: [{ visibility: 'simplified' }] },
    { featureType: 'administrative.country', elementType: 'labels.text', stylers: [{ visibility: 'simplified' }] },
    { featureType: 'administrative.province', elementType: 'all', stylers: [{ visibility: 'off' }] },
    {
      featureType: 'administrative.locality',
      elementType: 'all',
      stylers: [{ visibility }, { saturation: '-100' }, { lightness: '30' }],
    },
    { featureType: 'administrative.neighborhood', elementType: 'all', stylers: [{ visibility: 'off' }] },
    { featureType: 'administrative.land_parcel', elementType: 'all', stylers: [{ visibility: 'off' }] },
    {
      featureType: 'landscape',
      elementType: 'all',
      stylers: [{ visibility: 'simplified' }, { gamma: '0.00' }, { lightness: '74' }],
    },
    { featureType: 'landscape', elementType: 'geometry', stylers: [{ color: black }, { lightness: 20 }] },
    { featureType: 'landscape', elementType: 'geometry.fill', stylers: [{ color: '#1c1c1c' }] },
    { featureType: 'landscape.man_made', elementType: 'all', stylers: [{ lightness: '3' }] },
    { featureType: 'poi', elementType: 'all', stylers: [{ visibility: 'off' }] },
    { featureType: 'poi', elementType: 'geometry', stylers: [{ color: black }, { lightness: 21 }] },
    { featureType: 'road', elementType: 'geometry', stylers: [{ visibility: 'simplified' }] },
    { featureType: 'road', elementType: 'geometry.fill', stylers: [{ visibility: 'on' }, { color: '#171717' }] },
    { featureType: 'road.highway', elementType: 'geometry.fill', stylers: [{ lightness: 17 }] },
    {
      featureType: 'road.highway',
      elementType: 'geometry.stroke',
      stylers: [{ color: black }, { lightness: 29 }, { weight: 0.2 }],
    },
    { featureType: 'road.arterial', elementType: 'geometry', stylers: [{ lightness: 18 }] },
    { featureType: 'road.local', elementType: 'geometry', stylers: [{ lightness: 16 }] },
    { featureType: 'transit', elementType: 'geometry', stylers: [{ color: black }, { lightness: 19 }] },
    { featureType: 'transit', elementType: 'geometry.fill', stylers: [{ color: '#404040' }] },
    { featureType: 'water', elementType: 'geometry', stylers: [{ color: black }, { lightness: 17 }] },
    { featureType: 'water', elementType: 'geometry.fill', stylers: [{ color: '#151515' }] },
  ];
}

export function GoogleMapsStyleLight(showLabels: boolean): MapStyleRule[] {
  const visibility = showLabels ? 'on' : 'off';
  return [
    { elementType: 'geometry', stylers: [{ color: '#f5f5f5' }] },
    { elementType: 'labels.icon', stylers: [{ visibility: 'off' }] },
    { elementType: 'labels.text.fill', stylers: [{ color: '#616161' }, { visibility }] },
    { elementType: 'labels.text.stroke', stylers: [{ color: '#f5f5f5' }, { visibility }] },
    { featureType: 'administrative.land_parcel', elementType: 'labels.text.fill', stylers: [{ color: '#bdbdbd' }] },
    { featureType: 'poi', elementType: 'geometry', stylers: [{ color: '#eeeeee' }] },
    { featureType: 'poi', elementType: 'labels.text.fill', stylers: [{ color: '#757575' }] },
    { featureType: 'poi.park', elementType: 'geometry', stylers: [{ color: '#e5e5e5' }] },
    { featureType: 'poi.park', elementType: 'geometry.fill', stylers: [{ color: '#d4eed2' }] },
    { featureType: 'poi.park', elementType: 'labels.text.fill', stylers: [{ color: '#9e9e9e' }] },
    { featureType: 'road', elementType: 'geometry', stylers: [{ color: '#ffffff' }] },
    { featureType: 'road.arterial', elementType: 'labels.text.fill', stylers: [{ color: '#757575' }] },
    { featureType: 'road.highway', elementType: 'geometry', stylers: [{ color: '#dadada' }] },
    { featureType: 'road.highway', elementType: 'labels.text.fill', stylers: [{ color: '#616161' }] },
    { featureType: 'road.local', elementType: 'labels.text.fill', stylers: [{ color: '#9e9e9e' }] },
    { featureType: 'transit.line', elementType: 'geometry', stylers: [{ color: '#e5e5e5' }] },
    { featureType: 'transit.station', elementType: 'geometry', stylers: [{ color: '#eeeeee' }] },
    { featureType: 'water', elementType: 'geometry', stylers: [{ color: '#c9c9c9' }] },
    { featureType: 'water', elementType: 'geometry.fill', stylers: [{ color: '#c3d0e9' }] },
    { featureType: 'water', elementType: 'labels.text.fill', stylers: [{ color: '#9e9e9e' }] },
  ];
}
