namespace Valley.Art;

/// <summary>How the sprout feels about the message that it brings.</summary>
public enum Feeling { Glad, Curious, Sorry, Tired }
