using StbImageSharp;

namespace Valley.Engine;

/// <summary>Pictures that come from elsewhere, in any of the usual formats. Our own are all PNG.</summary>
public static class PictureFile
{
    /// <summary>Nothing when the bytes are no picture.</summary>
    public static Texture? Read(byte[] file)
    {
        try
        {
            ImageResult picture = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, picture.Data);
        }
        catch (Exception fault) when (fault is InvalidOperationException or IndexOutOfRangeException or ArgumentException)
        {
            return null;
        }
    }
}
