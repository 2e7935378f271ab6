using Valley.Battle;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>Battles with the real tables and maps, but without a picture.</summary>
internal static class BareBattle
{
    public static BareArt Art { get; } = new(static path => PackedText.Read(Folders.Packaged, path));

    public static void Prepare()
    {
        SqliteLoder.LoadAtOnce(Folders.Packaged);
        Managers.Fill();
        Stage.Art = Art;
    }

    /// <summary>True when the battle goes the recorded way to its end.</summary>
    public static bool PlayAgain(string file)
    {
        Prepare();
        try
        {
            Replay replay = Replay.Read(file);
            ReplayDifference? difference = replay.Play();
            Console.WriteLine(difference is null ? $"{replay.FrameCount} frames, all as recorded" : $"The first difference: {difference}");
            return difference is null;
        }
        catch (InvalidDataException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return false;
        }
    }
}
