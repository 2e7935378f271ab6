using System.Collections.Concurrent;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Runs the jobs whose inputs have changed since the last build, and writes the list of all art.</summary>
public sealed class ContentBuilder
{
    private readonly ContentSource _content;
    private readonly string _output;
    private readonly IReadOnlyList<IContentPacker> _packers;
    private readonly string _memoryFile;
    private readonly Dictionary<string, PackedJob> _before;
    private readonly ConcurrentDictionary<string, PackedJob> _packed = [];
    private readonly ConcurrentDictionary<string, PackedJob> _faulty = [];
    private readonly ConcurrentBag<Fault> _faults = [];

    /// <summary>Those of jobs that could not say what is wrong.</summary>
    private readonly ConcurrentBag<Fault> _stumbles = [];
    private int _runs;

    public ContentBuilder(ContentSource content, string output, IReadOnlyList<IContentPacker> packers)
    {
        _content = content;
        _output = output;
        _packers = packers;
        _memoryFile = Path.Combine(output, "packed.json");
        _before = File.Exists(_memoryFile) ? Json.TryRead<Dictionary<string, PackedJob>>(File.ReadAllText(_memoryFile)) ?? [] : [];
    }

    /// <summary>How many jobs there are.</summary>
    public int Jobs => _packed.Count;

    /// <summary>How many of them had to run.</summary>
    public int Runs => _runs;

    /// <summary>What only a table names, and where: the game shows a stand-in for it.</summary>
    public IReadOnlyList<Fault> StandIns { get; private set; } = [];

    /// <summary>How many faults were left out, because they will go with those that are told.</summary>
    public int Consequences { get; private set; }

    /// <summary>The faults of all jobs, by file and line; none when everything is packed.</summary>
    public IReadOnlyList<Fault> Build()
    {
        DateTime begun = DateTime.UtcNow;
        Parallel.ForEach(FindJobs(), Pack);
        if (_runs > 0 || _packed.Count != _before.Count) Finish();
        // By this time the tests see whether they would run with old content. After a fault they would.
        File.SetLastWriteTimeUtc(_memoryFile, _faults.IsEmpty ? begun : DateTime.UnixEpoch);
        Fault[] all = [.. _faults.Distinct().Order()];
        Fault[] told = [.. _content.HasBrokenTables ? _content.Tables.Faults.Order() : all.Except(_stumbles)];
        if (told.Length == 0) return all;
        Consequences = all.Length - told.Length;
        return told;
    }

    private IEnumerable<(PackJob Job, string Code)> FindJobs()
    {
        using CodeReader reader = new();
        foreach (IContentPacker packer in _packers)
        {
            string code = reader.FingerprintOf(packer.GetType());
            foreach (PackJob job in packer.FindJobs(_content)) yield return (job, code);
        }
    }

    private void Pack((PackJob Job, string Code) one)
    {
        PackJob job = one.Job;
        string fingerprint = _content.FingerprintOf(job) + one.Code;
        PackedJob? last = _before.GetValueOrDefault(job.Name);
        if (last?.Fingerprint == fingerprint && last.Files.TrueForAll(file => File.Exists(Path.Combine(_output, file))))
        {
            _packed[job.Name] = last;
            return;
        }
        Interlocked.Increment(ref _runs);
        PackOutput result = Run(job);
        foreach (Fault fault in result.Faults) _faults.Add(fault);
        result.Packed.Fingerprint = fingerprint;
        // What was packed from the last good version stays in use, but the job runs again until it is mended.
        _packed[job.Name] = result.HasFaults ? new PackedJob { Files = last?.Files ?? [], Assets = last?.Assets ?? [] } : result.Packed;
        if (result.HasFaults) _faulty[job.Name] = result.Packed;
    }

    private PackOutput Run(PackJob job)
    {
        PackOutput result = new(_output);
        try
        {
            job.Run(result);
        }
        catch (Exception) when (result.HasFaults)
        {
            // It has said already what is wrong.
        }
        catch (Exception cause)
        {
            Fault stumble = new(job.Name, 1, 1, $"can't be packed: {cause}");
            result.Fault(stumble);
            _stumbles.Add(stumble);
        }
        return result;
    }

    private void Finish()
    {
        Dictionary<string, PackedAsset> assets = CollectAssets();
        CheckNeeds(assets);
        StandIns = ContentBuild.StandIns.Fill(_content.Tables, assets);
        // Until it is mended, every build says so.
        if (StandIns.Count > 0 && _packed.GetValueOrDefault(TablePacker.JobName) is { } tables) tables.Fingerprint = "";
        ArtList.Write(Path.Combine(_output, ArtList.Folder), assets);
        RemoveOld([.. _packed.Values.SelectMany(job => job.Files)]);
        FileHelper.WriteAllText(_memoryFile, Json.Write(_packed));
    }

    private Dictionary<string, PackedAsset> CollectAssets()
    {
        Dictionary<string, PackedAsset> assets = new();
        foreach ((string name, PackedJob job) in _packed.OrderBy(job => job.Key, StringComparer.Ordinal))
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
        HashSet<string> made = [.. assets.Keys, .. _faulty.Values.SelectMany(job => job.Assets).Select(asset => asset.Name)];
        foreach (PackedJob job in _packed.Select(pair => _faulty.GetValueOrDefault(pair.Key, pair.Value)))
        {
            foreach (PackedNeed need in job.Assets.SelectMany(asset => asset.Needs).Where(need => !made.Contains(need.Name)))
                Report(job, need.IfMissing);
        }
    }

    /// <summary>A job with a fault runs again in the next build.</summary>
    private void Report(PackedJob job, Fault fault)
    {
        _faults.Add(fault);
        job.Fingerprint = "";
    }

    private void RemoveOld(HashSet<string> wanted)
    {
        foreach (string file in _before.Values.SelectMany(job => job.Files).Where(file => !wanted.Contains(file)))
            File.Delete(Path.Combine(_output, file));
    }
}
