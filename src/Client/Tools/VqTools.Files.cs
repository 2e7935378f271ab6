using System.Text;
using Valley.Foundation;

namespace Valley.Client;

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

    /// <summary>Upper-case hexadecimal digits; empty when there is no such file.</summary>
    public static string GetHash(string path) => SqliteLoder.GetHash(path);

    /// <summary>With everything below; files that are there already are replaced.</summary>
    public static void CopyDirectory(string srcDir, string tgtDir)
    {
        DirectoryInfo source = new(srcDir), target = new(tgtDir);
        if (IsInside(target, source)) throw new IOException("父目录不能拷贝到子目录！");
        if (!source.Exists) return;
        target.Create();
        foreach (FileInfo file in source.GetFiles()) file.CopyTo(Path.Combine(target.FullName, file.Name), overwrite: true);
        foreach (DirectoryInfo folder in source.GetDirectories()) CopyDirectory(folder.FullName, Path.Combine(target.FullName, folder.Name));
    }

    private static bool IsInside(DirectoryInfo folder, DirectoryInfo other) =>
        (folder.FullName + Path.DirectorySeparatorChar).StartsWith(other.FullName + Path.DirectorySeparatorChar, StringComparison.OrdinalIgnoreCase);
}
