using System.Numerics;

namespace Valley.Engine;

/// <summary>Where a picture lies on the page that is drawn from. A fraction of its texture becomes one of the page.</summary>
internal readonly record struct PicturePlace(int Page, Vector2 Offset, Vector2 Scale)
{
    /// <summary>Whether it shares its page with no other picture.</summary>
    public bool IsWholeTexture => Page != 0 && Scale == Vector2.One;

    /// <summary>Something better is on its way: whoever draws from here asks again.</summary>
    public bool IsForNow { get; init; }

    public static PicturePlace AsItIs => new(0, Vector2.Zero, Vector2.One);

    /// <summary>Nothing can be drawn yet.</summary>
    public static PicturePlace Coming => new(-1, Vector2.Zero, Vector2.Zero) { IsForNow = true };

    /// <summary>Every point shows the plain colour.</summary>
    public static PicturePlace Plain => new(0, GlyphAtlas.SolidPoint, Vector2.Zero);
}
