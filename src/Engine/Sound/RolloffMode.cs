/*
 * Names rolloff kinds for AudioSource to hold; Voice fades linearly whichever is set.
 */
namespace Valley.Engine;

public enum RolloffMode { Logarithmic, Linear, Custom }
