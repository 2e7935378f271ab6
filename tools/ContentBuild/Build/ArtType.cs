namespace Valley.ContentBuild;

/// <summary>The kinds that the game's list of art tells apart.</summary>
public enum ArtType
{
    Others = 0,
    ObjectTemplate = 1,
    TextFile = 2,
    Texture = 3,
    SpriteAtlas = 4,
}
