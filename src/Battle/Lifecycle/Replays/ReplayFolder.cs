/*
 * Hands out the stream for the next recording and keeps the folder to 20 files. Without a folder,
 * or when the disk refuses, OpenNext returns null and the caller must do without a recording.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Where the recordings of this machine lie. The newest stay, the oldest make room.</summary>
public static class ReplayFolder
{
    private const int MostFiles = 20;
    private const string Pattern = "battle-*.replay";

    /// <summary>Without a folder nothing is recorded.</summary>
    public static string? Path { get; set; }

    public static Stream? OpenNext()
    {
        if (Path is null) return null;
        try
        {
            Directory.CreateDirectory(Path);
            string[] files = Directory.GetFiles(Path, Pattern);
            // The numbers are padded to six digits, so ordinal order is age order, oldest first.
            StableSort.Sort<string>(files, string.CompareOrdinal);
            // Leaves room for the new file: of 20 files one goes, of 19 none.
            for (int i = 0; i <= files.Length - MostFiles; i++) File.Delete(files[i]);
            int last = files.Length == 0 ? 0 : NumberOf(files[^1]);
            return File.Create(System.IO.Path.Combine(Path, $"battle-{last + 1:D6}.replay"));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error("The battle is not recorded", fault);
            return null;
        }
    }

    private static int NumberOf(string file) =>
        int.TryParse(System.IO.Path.GetFileNameWithoutExtension(file).AsSpan("battle-".Length), out int number) ? number : 0;
}
