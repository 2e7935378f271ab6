namespace Valley.Client;

/// <summary>The cuts of a hero's portrait.</summary>
public enum EHeroIconType
{
    IconRectangle = 0,
    IconSquare = 1,
    IconRound = 2,
}
