namespace Valley.Client;

/// <summary>What the player lacks. The window to which <see cref="WaysToGet"/> leads him is told.</summary>
public enum Wanted { Hero, Pet, Skin }
