namespace Valley.Engine;

/// <summary>Every unit has these eight bones. What they move differs: the arms of a beast are its forelegs.</summary>
public enum Bone { Root, Torso, Head, LeftArm, RightArm, LeftLeg, RightLeg, Back }
