import { map } from '../screens/map.ts';
import { mapCamera } from './native/mapLibre';
import { press, screen, until } from './support/app';
import { showScreen } from './support/screens';

const nativeView = (name: RegExp) =>
  until(() => {
    const [view] = screen.container.queryAll(({ type }) => name.test(type));
    expect(view).toBeDefined();
    return view!;
  });

test('the map opens on the whole route, zooms, and finds the route again', async () => {
  await showScreen(map.route);
  const view = await nativeView(/^MLRN.*MapView$/);
  const { center, zoom } = (await nativeView(/^MLRNCamera$/)).props.initialViewState;
  expect(center).toEqual([expect.closeTo(-0.16, 2), expect.closeTo(51.51, 2)]);
  expect(JSON.parse((await nativeView(/^MLRNGeoJSONSource$/)).props.data).coordinates).toHaveLength(300);

  view.props.onDidFinishLoadingStyle();
  await until(() => expect(mapCamera.calls('setStop')).toHaveLength(1));
  view.props.onRegionDidChange({ nativeEvent: { center, zoom } });
  await press({ button: 'Zoom in' });
  await press({ button: 'Show the whole route' });
  expect(mapCamera.calls('setStop').map(([, stop]) => stop)).toMatchObject([
    { center, zoom, duration: 0 },
    { zoom: expect.closeTo(zoom + 1), duration: 200 },
    { center, zoom, duration: 0 },
  ]);
});
