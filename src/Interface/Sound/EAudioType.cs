namespace Valley.Interface;

/// <summary>The value is also the place of the type's shared source.</summary>
public enum EAudioType { Bgm, Sound, UISound, Effect }
