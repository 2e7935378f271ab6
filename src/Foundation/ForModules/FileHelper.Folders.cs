namespace Valley.Foundation;

public static partial class FileHelper
{
    /// <summary>Copies a folder with all that lies in it. Nothing happens when there is no such folder.</summary>
    public static void CopyFolder(string from, string to, bool overwrite)
    {
        DirectoryInfo source = new(from);
        if (!source.Exists) return;
        Directory.CreateDirectory(to);
        foreach (FileInfo file in source.GetFiles()) file.CopyTo(Path.Combine(to, file.Name), overwrite);
        foreach (DirectoryInfo folder in source.GetDirectories()) CopyFolder(folder.FullName, Path.Combine(to, folder.Name), overwrite);
    }
}
