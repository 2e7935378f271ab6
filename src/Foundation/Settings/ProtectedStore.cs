namespace Valley.Foundation;

/// <summary>Keeps secrets of the player, such as the login token, in files that nobody else can read.</summary>
public static class ProtectedStore
{
    public static string Get(string name)
    {
        string path = PathOf(name);
        return File.Exists(path) ? EncodeTools.Decrypt(File.ReadAllText(path)) : "";
    }

    public static void Set(string name, string secret)
    {
        string path = PathOf(name);
        FileHelper.CheckDirectory(path);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        string temporary = path + ".part";
        File.Delete(temporary);
        using (var file = new StreamWriter(temporary, options)) file.Write(EncodeTools.Encrypt(secret));
        File.Move(temporary, path, overwrite: true);
    }

    private static string PathOf(string name) => IPath.Combine(Folders.Persistent, $"Protected/{name}");
}
