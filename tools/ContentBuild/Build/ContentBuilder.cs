using System.Collections.Concurrent;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Runs the jobs whose inputs have changed since the last build, and writes the list of all art.</summary>
public sealed class ContentBuilder
{
    private readonly ContentSource content;
    private readonly string output;
    private readonly IReadOnlyList<IContentPacker> packers;
    private readonly string memoryFile;
    private readonly Dictionary<string, PackedJob> before;
    private readonly ConcurrentDictionary<string, PackedJob> packed = [];
    private readonly ConcurrentDictionary<string, PackedJob> faulty = [];
    private readonly ConcurrentBag<Fault> faults = [];
    private int runs;

    public ContentBuilder(ContentSource content, string output, IReadOnlyList<IContentPacker> packers)
    {
        this.content = content;
        this.output = output;
        this.packers = packers;
        memoryFile = Path.Combine(output, "packed.json");
        before = File.Exists(memoryFile) ? Json.Read<Dictionary<string, PackedJob>>(File.ReadAllText(memoryFile)) ?? [] : [];
    }

    /// <summary>How many jobs there are.</summary>
    public int Jobs => packed.Count;

    /// <summary>How many of them had to run.</summary>
    public int Runs => runs;

    /// <summary>What only a table names, counted when anything was packed.</summary>
    public int StandInCount { get; private set; }

    /// <summary>The faults of all jobs, by file and line; none when everything is packed.</summary>
    public IReadOnlyList<Fault> Build()
    {
        Parallel.ForEach(packers.SelectMany(packer => packer.FindJobs(content)), Pack);
        if (runs > 0 || packed.Count != before.Count) Finish();
        return [.. faults.Order()];
    }

    private void Pack(PackJob job)
    {
        string fingerprint = content.FingerprintOf(job);
        PackedJob? last = before.GetValueOrDefault(job.Name);
        if (last?.Fingerprint == fingerprint && last.Files.TrueForAll(file => File.Exists(Path.Combine(output, file))))
        {
            packed[job.Name] = last;
            return;
        }
        Interlocked.Increment(ref runs);
        PackOutput result = Run(job);
        foreach (Fault fault in result.Faults) faults.Add(fault);
        result.Packed.Fingerprint = fingerprint;
        // What was packed from the last good version stays in use, but the job runs again until it is mended.
        packed[job.Name] = result.HasFaults ? new PackedJob { Files = last?.Files ?? [], Assets = last?.Assets ?? [] } : result.Packed;
        if (result.HasFaults) faulty[job.Name] = result.Packed;
    }

    private PackOutput Run(PackJob job)
    {
        var result = new PackOutput(output);
        try
        {
            job.Run(result);
        }
        catch (Exception cause)
        {
            result.Fault(new Fault(job.Name, 1, 1, $"can't be packed: {cause}"));
        }
        return result;
    }

    private void Finish()
    {
        Dictionary<string, PackedAsset> assets = CollectAssets();
        CheckNeeds(assets);
        StandInCount = StandIns.Fill(content.Tables, assets);
        ArtList.Write(Path.Combine(output, ArtList.Folder), assets);
        RemoveOld([.. packed.Values.SelectMany(job => job.Files)]);
        FileHelper.WriteAllText(memoryFile, Json.Write(packed));
    }

    private Dictionary<string, PackedAsset> CollectAssets()
    {
        var assets = new Dictionary<string, PackedAsset>();
        foreach (var (name, job) in packed.OrderBy(job => job.Key, StringComparer.Ordinal))
        {
            foreach (PackedAsset asset in job.Assets)
            {
                if (!assets.TryAdd(asset.Name, asset)) Report(job, new Fault(name, 1, 1, $"another file makes {asset.Name} too"));
            }
        }
        return assets;
    }

    /// <summary>Only now is it known what all jobs have made. Of one with faults it counts what it would have made.</summary>
    private void CheckNeeds(Dictionary<string, PackedAsset> assets)
    {
        HashSet<string> made = [.. assets.Keys, .. faulty.Values.SelectMany(job => job.Assets).Select(asset => asset.Name)];
        foreach (PackedJob job in packed.Select(pair => faulty.GetValueOrDefault(pair.Key, pair.Value)))
        {
            foreach (PackedNeed need in job.Assets.SelectMany(asset => asset.Needs).Where(need => !made.Contains(need.Name)))
                Report(job, need.IfMissing);
        }
    }

    /// <summary>A job with a fault runs again in the next build.</summary>
    private void Report(PackedJob job, Fault fault)
    {
        faults.Add(fault);
        job.Fingerprint = "";
    }

    private void RemoveOld(HashSet<string> wanted)
    {
        foreach (string file in before.Values.SelectMany(job => job.Files).Where(file => !wanted.Contains(file)))
            File.Delete(Path.Combine(output, file));
    }
}
