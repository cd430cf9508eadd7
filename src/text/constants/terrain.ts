/** Elevation gain up to which a route counts as flat, rolling or moderate: metres per kilometre, or feet per mile. */
export const TERRAIN_DEFINITION_BOUNDS = {
  metric: { flat: 5, rolling: 10, moderate: 20 },
  imperial: { flat: 26, rolling: 53, moderate: 106 },
};

/** Plans made before rolling terrain existed. */
export const OLD_TERRAIN_DEFINITION_BOUNDS = { metric: { flat: 7 }, imperial: { flat: 37 } };
