using System.Diagnostics;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>
/// Prints how many of its battles each hero wins. There is one battle in a process, so as many processes as the machine
/// has cores share the work; each tells its results line by line.
/// </summary>
internal static class Balance
{
    public const string Name = "balance";

    public static int Run(Options options)
    {
        if (options.Share?.Split('/') is not [var part, var parts]) return Lead(options.Battles);
        BareBattle.Prepare();
        foreach ((string kind, string hero, bool hasWon) in BalanceBench.Play(options.Battles, int.Parse(part), int.Parse(parts)))
            Console.WriteLine($"{kind}.{hero} {(hasWon ? 1 : 0)}");
        return 0;
    }

    private static int Lead(int battles)
    {
        Process[] workers = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(part => StartWorker(battles, part))];
        var fights = workers.AsParallel().WithDegreeOfParallelism(workers.Length).SelectMany(ReadResults)
            .ToLookup(result => result.Hero, result => result.HasWon);
        foreach (var hero in fights.OrderBy(hero => hero.Key, StringComparer.Ordinal))
            Console.WriteLine($"{Name}.{hero.Key} {100 * hero.Count(hasWon => hasWon) / hero.Count()} %");
        return workers.All(worker => worker.ExitCode == 0) ? 0 : 1;
    }

    private static Process StartWorker(int battles, int part)
    {
        string program = Environment.ProcessPath!;
        bool isHost = Path.GetFileNameWithoutExtension(program) == "dotnet";
        string[] arguments =
        [
            .. isHost ? [Environment.GetCommandLineArgs()[0]] : Array.Empty<string>(),
            "--content", Folders.Packaged, "--bench", Name, "--battles", $"{battles}", "--share", $"{part}/{Environment.ProcessorCount}",
        ];
        return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
    }

    private static List<(string Hero, bool HasWon)> ReadResults(Process worker)
    {
        List<(string, bool)> results = [];
        while (worker.StandardOutput.ReadLine() is { } line)
        {
            if (line.Split(' ') is [var hero, "0" or "1"]) results.Add((hero, line.EndsWith('1')));
        }

        worker.WaitForExit();
        return results;
    }
}
