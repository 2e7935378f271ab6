using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Of several games that are started from one folder the first brings it up to date; the others wait and then find all there.</summary>
public static partial class VersionContorller
{
    private const float SecondsForOthers = 60, SecondsBetweenLooks = 0.3f;

    /// <summary>Open as long as it is this game's turn. The system closes it however the game ends.</summary>
    private static Stream? _turn;

    private static IEnumerator TakeTurn()
    {
        double end = Clock.RealTime + SecondsForOthers;
        while ((_turn = TryTakeTurn()) is null)
        {
            if (Clock.RealTime > end) throw new IOException("Another game is still being updated");
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    private static Stream? TryTakeTurn()
    {
        string file = $"{_local}/Update.lock";
        try
        {
            FileHelper.CheckDirectory(file);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written nobody gets in another's way.
            return fault is IOException && File.Exists(file) ? null : Stream.Null;
        }
    }
}
