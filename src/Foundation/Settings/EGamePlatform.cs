namespace Valley.Foundation;

/// <summary>The login and store platform of a build.</summary>
public enum EGamePlatform
{
    morvel = 0,
    QRTW = 1,
    Google = 2,
    Drevlin = 3,
}
