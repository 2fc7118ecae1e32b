/** The block that the comparator of the blank structure reads. */
export const MEASURED = { x: 1, y: 2, z: 1 };

/** Where that comparator's own reading is to be had. */
export const OUTPUT = { x: 1, y: 2, z: 2 };

/** The same where a block stands between. */
export const OUTPUT_BEYOND = { x: 1, y: 2, z: 3 };
