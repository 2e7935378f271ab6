namespace Valley.ContentBuild;

/// <summary>The battle maps, which the simulation reads as text.</summary>
public sealed class MapPacker : IContentPacker
{
    private const string Folder = "content/maps";

    public IEnumerable<PackJob> FindJobs(ContentSource content) => content.Files(Folder, "*.json").Select(path =>
        new PackJob(path, [path, "tools/ContentBuild/Maps"], output =>
            output.Asset($"MapConfig/{Path.GetFileNameWithoutExtension(path)}.txt", content.ReadBytes(path), ArtType.TextFile)));
}
