type Version = string | null | undefined;

/** Orders from before the engine had a version are of its second. */
export const getMajorEngineVersionForOrder = (version: Version): number => (version ? parseInt(version, 10) : 2);

/** Whether the order's runs are described step by step. */
export const orderSupportsV2Descriptions = (version: Version): boolean => getMajorEngineVersionForOrder(version) >= 4;
