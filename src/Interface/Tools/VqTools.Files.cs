using System.Text;
using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Writes a text that other programs know as UTF-8 by its first bytes.</summary>
    public static void SaveFile(string fileName, string content)
    {
        try
        {
            FileHelper.WriteAllBytes(fileName, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(content)]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{fileName} can't be written", fault);
        }
    }

    /// <summary>Nothing when the file can't be read.</summary>
    public static byte[]? GetFileDataBytes(string fileUrl)
    {
        try
        {
            return File.ReadAllBytes(fileUrl);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{fileUrl} can't be read", fault);
            return null;
        }
    }

    /// <summary>Every character, also the one by which a file shows that it is UTF-8; nothing when there is no such file.</summary>
    public static string? GetFileDataString(string fileUrl) =>
        File.Exists(fileUrl) && GetFileDataBytes(fileUrl) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
}
