using Valley.Battle;

namespace Valley.Desktop;

/// <summary>As many threads as the machine has cores share the battles of a bench.</summary>
internal static class Workers
{
    /// <param name="play">Plays one part of so many, and tells its results.</param>
    public static ILookup<string, int> Run(Func<int, int, IEnumerable<(string Name, int Value)>> play)
    {
        BareBattle.Prepare();
        int parts = Environment.ProcessorCount;
        return ParallelEnumerable.Range(0, parts).WithDegreeOfParallelism(parts).SelectMany(Play).ToLookup(static result => result.Name, static result => result.Value);

        List<(string Name, int Value)> Play(int part)
        {
            Stage.SetApart(BareBattle.Art);
            return [.. play(part, parts)];
        }
    }
}
