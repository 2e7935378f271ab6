using System.Text;

namespace Valley.Foundation;

/// <summary>
/// Writes whole files. The bytes go to a temporary name first and take their place only when all of them are on the
/// disk, so that a write that was cut off never counts as a good file.
/// </summary>
public static partial class FileHelper
{
    /// <summary>Makes the folder that the file will lie in.</summary>
    public static void CheckDirectory(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
    }

    public static void WriteAllText(string path, string contents) => WriteAllBytes(path, Encoding.UTF8.GetBytes(contents));

    public static void WriteAllLines(string path, string[] contents) =>
        WriteAllText(path, string.Concat(contents.Select(line => line + Environment.NewLine)));

    /// <param name="isSecret">Whether only the player's own programs may read it.</param>
    public static void WriteAllBytes(string path, byte[] bytes, bool isSecret = false)
    {
        CheckDirectory(path);
        // Two games on one device write the same settings.
        string temporary = $"{path}.{Environment.ProcessId}.part";
        FileStreamOptions options = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (FileStream file = new(temporary, options))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            // On a full disk the half would take the room that is left.
            Try(() => File.Delete(temporary));
            throw;
        }
    }

    /// <summary>
    /// For what the game can do without: a disk may be full, a folder read-only, a file in use. The log tells of it, and the
    /// game goes on.
    /// </summary>
    /// <returns>Whether it was done.</returns>
    public static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning(fault.Message);
            return false;
        }
    }
}
