/** A phone's build is what its settings made it. */
export const isServedAsTestBuild = false;
