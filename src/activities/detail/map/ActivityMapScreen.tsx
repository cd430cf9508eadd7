import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GoogleMaps } from '@/running/map/GoogleMaps';
import { MapButton } from '@/running/map/MapButton';
import { TrackingEventType } from '@/services/analytics';
import { findRecord, type ROUTE_ACTIVITY_MAP, type RouteParams } from '@/services/routes';
import { spoken } from '@/text/spoken';
import { AppScreen } from '@/ui/AppScreen';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

/** An activity's route on the whole screen, to pan and zoom. */
export function ActivityMapScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_MAP>) {
  const insets = useSafeAreaInsets();
  // Kept, since the record is forgotten while the screen slides out.
  const [coordinates] = useState(() => findRecord(params.coordinatesKey));

  return (
    <AppScreen>
      <View style={[styles.back, { top: insets.top + SPACING.s8 }]}>
        <MapButton
          accessibilityLabel={spoken.back}
          icon={<Icon name="back" />}
          trackingEvent={{ name: 'Activity Map Back Button Pressed', type: TrackingEventType.LOG }}
          onPress={() => navigation.goBack()}
        />
      </View>
      <GoogleMaps
        staticMap
        enableFitToCoordinates
        showZoomButtons
        buttonsOnTop
        useInsetForButtons
        routeCoordinates={coordinates}
        initialMapCamera={params.initialMapCamera}
        style={styles.map}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: SPACING.s20, zIndex: 3 },
  map: { flex: 1 },
});
