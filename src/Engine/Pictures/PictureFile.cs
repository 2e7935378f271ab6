using StbImageSharp;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Pictures that come from elsewhere, in any of the usual formats. Our own are all PNG.</summary>
public static class PictureFile
{
    /// <summary>Eight thousand by eight thousand: what names a larger size would only fill the memory.</summary>
    private const long MostPixels = 64L << 20;

    /// <summary>Nothing when the bytes are no picture.</summary>
    public static Texture? Read(byte[] file)
    {
        try
        {
            if (ImageInfo.FromStream(new WithEnd(file)) is not { } size || (long)size.Width * size.Height > MostPixels) return null;
            ImageResult picture = ImageResult.FromStream(new WithEnd(file), ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, picture.Data);
        }
        catch (Exception fault)
        {
            // The decoder trusts its input and fails in many ways when that is damaged.
            Log.Warning($"A picture can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>The decoder jumps by lengths that the file names, and would read on for ever behind its end.</summary>
    private sealed class WithEnd(byte[] file) : MemoryStream(file, writable: false)
    {
        public override long Seek(long offset, SeekOrigin from)
        {
            long start = from switch { SeekOrigin.Current => Position, SeekOrigin.End => Length, _ => 0 };
            return base.Seek(Math.Clamp(start + offset, 0, Length), SeekOrigin.Begin);
        }
    }
}
