using System.Collections.Concurrent;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Runs the jobs whose inputs have changed since the last build, and writes the list of all art.</summary>
public sealed class ContentBuilder(ContentSource content, string output, IReadOnlyList<IContentPacker> packers)
{
    private readonly string memoryFile = Path.Combine(output, "packed.json");
    private readonly ConcurrentDictionary<string, PackedJob> packed = [];
    private readonly ConcurrentBag<Fault> faults = [];
    private Dictionary<string, PackedJob> before = [];
    private int runs;

    /// <summary>How many jobs had to run.</summary>
    public int Runs => runs;

    public int Jobs => packed.Count;

    /// <summary>The faults of all jobs, by file and line; none when everything is packed.</summary>
    public IReadOnlyList<Fault> Build()
    {
        before = Remember();
        Parallel.ForEach(packers.SelectMany(packer => packer.FindJobs(content)), Pack);
        if (runs > 0 || packed.Count != before.Count) Finish();
        return [.. faults.Order()];
    }

    private void Pack(PackJob job)
    {
        string fingerprint = content.FingerprintOf(job);
        PackedJob? done = before.GetValueOrDefault(job.Name);
        if (done?.Fingerprint == fingerprint && done.Files.TrueForAll(file => File.Exists(Path.Combine(output, file))))
        {
            packed[job.Name] = done;
            return;
        }
        Interlocked.Increment(ref runs);
        var result = new PackOutput(output);
        job.Run(result);
        foreach (Fault fault in result.Faults) faults.Add(fault);
        if (!result.HasFaults) result.Packed.Fingerprint = fingerprint;
        packed[job.Name] = result.Packed;
    }

    private void Finish()
    {
        CheckNeeds();
        PackedJob[] jobs = [.. packed.OrderBy(job => job.Key, StringComparer.Ordinal).Select(job => job.Value)];
        ArtList.Write(Path.Combine(output, ArtList.Folder), jobs.SelectMany(job => job.Assets));
        HashSet<string> wanted = [.. jobs.SelectMany(job => job.Files)];
        foreach (string file in before.Values.SelectMany(job => job.Files).Where(file => !wanted.Contains(file)))
            File.Delete(Path.Combine(output, file));
        FileHelper.WriteAllText(memoryFile, Json.Write(packed));
    }

    /// <summary>Only now is it known what all jobs have made. A job with a fault runs again in the next build.</summary>
    private void CheckNeeds()
    {
        HashSet<string> made = [.. packed.Values.SelectMany(job => job.Assets).Select(asset => asset.Name)];
        foreach (PackedJob job in packed.Values)
            foreach (PackedNeed need in job.Assets.SelectMany(asset => asset.Needs).Where(need => !made.Contains(need.Name)))
            {
                faults.Add(need.IfMissing);
                job.Fingerprint = "";
            }
    }

    private Dictionary<string, PackedJob> Remember()
    {
        if (!File.Exists(memoryFile)) return [];
        return Json.Read<Dictionary<string, PackedJob>>(File.ReadAllText(memoryFile)) ?? [];
    }
}
