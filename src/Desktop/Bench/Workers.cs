using System.Diagnostics;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>
/// There is one battle in a process, so as many processes as the machine has cores share the work; each tells its
/// results line by line, as "name value".
/// </summary>
internal static class Workers
{
    /// <summary>Null when one of them failed.</summary>
    public static ILookup<string, int>? Run(string bench, int battles)
    {
        Process[] workers = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(part => Start(bench, battles, part))];
        ILookup<string, int> results = workers.AsParallel().WithDegreeOfParallelism(workers.Length).SelectMany(ReadResults).ToLookup(result => result.Name, result => result.Value);
        return workers.All(worker => worker.ExitCode == 0) ? results : null;
    }

    private static Process Start(string bench, int battles, int part)
    {
        string program = Environment.ProcessPath!;
        bool isHost = Path.GetFileNameWithoutExtension(program) == "dotnet";
        string[] arguments =
        [
            .. isHost ? [Environment.GetCommandLineArgs()[0]] : Array.Empty<string>(),
            "--content", Folders.Packaged, "--bench", bench, "--battles", $"{battles}", "--share", $"{part}/{Environment.ProcessorCount}",
        ];
        return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
    }

    private static List<(string Name, int Value)> ReadResults(Process worker)
    {
        List<(string, int)> results = [];
        while (worker.StandardOutput.ReadLine() is { } line)
        {
            if (line.Split(' ') is [var name, var number] && int.TryParse(number, out int value)) results.Add((name, value));
        }

        worker.WaitForExit();
        return results;
    }
}
