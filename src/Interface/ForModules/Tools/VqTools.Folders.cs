using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>For a file that has to be there: its absence is logged.</summary>
    public static string? ReadFileText(string FilePath)
    {
        if (File.Exists(FilePath)) return File.ReadAllText(FilePath);
        BDebug.LogError($"路径:{FilePath}---不存在", LogType.DB);
        return null;
    }

    /// <summary>Upper-case hexadecimal digits; empty when there is no such file.</summary>
    public static string GetHash(string path) => SqliteLoder.GetHash(path);

    /// <summary>With everything below; files that are there already are replaced.</summary>
    public static void CopyDirectory(string srcDir, string tgtDir)
    {
        if (IsInside(new DirectoryInfo(tgtDir), new DirectoryInfo(srcDir))) throw new IOException("父目录不能拷贝到子目录！");
        FileHelper.CopyFolder(srcDir, tgtDir, overwrite: true);
    }

    private static bool IsInside(DirectoryInfo folder, DirectoryInfo other) =>
        (folder.FullName + Path.DirectorySeparatorChar).StartsWith(other.FullName + Path.DirectorySeparatorChar, StringComparison.OrdinalIgnoreCase);
}
