namespace Valley.Engine;

/// <summary>
/// A part of a texture as it lies on a page. What is shown much smaller than it was painted is made smaller before:
/// the screen would skip most of its pixels and leave steps for edges.
/// </summary>
/// <param name="Shrink">So many pixels, across and down, become one.</param>
internal readonly record struct SmallPicture(Texture Texture, Area Area, int Shrink)
{
    /// <summary>Few, because a picture that is shown in several sizes lies on the page once for each.</summary>
    public static ReadOnlySpan<int> Shrinks => [1, 2, 3, 4, 6, 8, 12, 16];

    /// <summary>Nobody sees that a picture is enlarged by so little.</summary>
    private const float Enlargement = 1.12f;

    public int Width => ((int)Area.Width + Shrink - 1) / Shrink;
    public int Height => ((int)Area.Height + Shrink - 1) / Shrink;

    /// <param name="density">How many of its pixels come to one of the screen.</param>
    public static SmallPicture Shown(Texture texture, Area area, float density)
    {
        // Asked for whatever moves in a battle, in every picture: it leaves no garbage.
        int shrink = 1;
        foreach (int more in Shrinks)
            if (density * Enlargement >= more) shrink = more;
        return new SmallPicture(texture, area, shrink);
    }

    /// <summary>False when there are no pixels.</summary>
    /// <param name="at">Where its first row goes; the next one follows after the stride.</param>
    public bool Read(byte[] into, int at, int stride)
    {
        PixelMixer mixer = new(Width, Shrink);
        int line = Width * 4, rows = 0, all = (int)Area.Height, shrink = Shrink;
        return Texture.ReadPart(Area, row =>
        {
            mixer.Add(row);
            if (++rows % shrink != 0 && rows < all) return;
            mixer.Take(into.AsSpan(at, line));
            at += stride;
        });
    }
}
