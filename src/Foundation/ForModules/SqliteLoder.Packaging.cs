using System.Collections;
using System.Security.Cryptography;

namespace Valley.Foundation;

/// <summary>For whoever makes the tables: brings the packaged copies of all platforms up to the folder they are built in.</summary>
public static partial class SqliteLoder
{
    private const string PackagedTables = "/ResourceArt/TableDB/";

    private static readonly string[] _platforms = ["Android", "iOS", "Windows"];

    public static IEnumerator CopyDB(string root)
    {
        string source = Folders.Data + PackagedTables, newest = GetHash(source + "Local.db");
        foreach (string platform in _platforms)
        {
            string packaged = $"{Folders.Packaged}/{platform}/";
            if (newest == GetHash(packaged + "Local.db")) continue;
            BDebug.LogError("更新表", LogType.UI);
            yield return CopyDirIntoDestDirectory(source, packaged, overwrite: true);
        }
        if (Connection is null) Load(root);
        else CopyComplete?.Invoke();
    }

    public static IEnumerator CopyDirIntoDestDirectory(string sourceFileName, string destFileName, bool overwrite)
    {
        FileHelper.CopyFolder(sourceFileName, destFileName, overwrite);
        yield return null;
    }

    /// <summary>Leaves an empty database file.</summary>
    public static void CreateDB(string path) => CreateConnetion(path, OpenFlags.ReadWrite | OpenFlags.Create).Close();

    /// <summary>Forty upper-case digits, or nothing when there is no such file.</summary>
    public static string GetHash(string path)
    {
        if (!File.Exists(path)) return "";
        using FileStream file = File.OpenRead(path);
        return Convert.ToHexString(SHA1.HashData(file));
    }
}
