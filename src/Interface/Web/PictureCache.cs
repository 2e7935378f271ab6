using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Pictures from the web, kept on the device as PNG under the MD5 of their address.</summary>
public static class PictureCache
{
    /// <summary>Made when it is missing.</summary>
    public static string GetLocalPath() => Directory.CreateDirectory($"{Folders.Persistent}/pics").FullName;

    public static Texture? Read(string url) => FileOf(url) is var file && File.Exists(file) ? PictureFile.Read(File.ReadAllBytes(file)) : null;

    /// <summary>Whoever asked has the picture already: a full disk does him no harm.</summary>
    public static void Save2LocalPath(string url, Texture texture)
    {
        try
        {
            SavePNGToLocal(texture, GetLocalPath(), NameOf(url));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
        }
    }

    public static bool SavePNGToLocal(Texture png, string contents, string pngName)
    {
        FileHelper.WriteAllBytes($"{contents}/{pngName}.png", PngFile.Write(png.Width, png.Height, png.Pixels));
        return true;
    }

    private static string FileOf(string url) => $"{GetLocalPath()}/{NameOf(url)}.png";

    private static string NameOf(string url) => VqTools.ToMD5Lower(url);
}
