/*
 * Builds the game's content from the command line: it gathers the packers, lets ContentBuilder run
 * their jobs, then prints faults and a summary. Paths are relative, so it has to be started in the
 * root of the repository.
 */
using System.Diagnostics;
using Valley.ContentBuild;
using Valley.Foundation;

const int SignEvery = 10_000;
Stopwatch watch = Stopwatch.StartNew();
// A new packer needs no entry here, only a public constructor without parameters.
IContentPacker[] packers = [.. typeof(IContentPacker).Assembly.GetTypes()
    .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IContentPacker)))
    .Select(type => (IContentPacker)Activator.CreateInstance(type)!)];
string output = Path.Combine("build/content", QNUtils.GetPlatformPath());
ContentBuilder builder = new(new ContentSource("."), output, packers);
// The first build draws all pictures and plays all sounds of the game: whoever waits sees that it goes on.
using Timer signs = new(_ => Console.Error.WriteLine($"content: {builder.Jobs} jobs after {watch.Elapsed.TotalSeconds:0} s"), null, SignEvery, SignEvery);
IReadOnlyList<Fault> faults = builder.Build();
foreach (Fault fault in faults) Console.Error.WriteLine(fault);
// These are warnings: they go to the normal output and leave the exit code alone.
foreach (Fault named in builder.StandIns) Console.WriteLine($"{named.As("warning")}; a stand-in takes its place (content/tables/art.md tells what makes it)");
if (builder.Consequences > 0) Console.Error.WriteLine($"content: {builder.Consequences} further faults are probably consequences of these");
Console.WriteLine(faults.Count > 0
    ? $"content: {faults.Count} faults"
    : $"content: {builder.Runs} of {builder.Jobs} jobs packed in {watch.Elapsed.TotalSeconds:0.0} s");
// Any fault makes the exit code 1, so that a calling script can stop.
return faults.Count > 0 ? 1 : 0;
