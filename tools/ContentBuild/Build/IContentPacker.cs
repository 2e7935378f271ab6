namespace Valley.ContentBuild;

/// <summary>
/// One kind of content: its checks and what is packed from it.
/// <para>
/// To add a kind, implement this in a folder of your own; the build finds the class by itself. List the work in small
/// jobs, because a job runs again only when one of its inputs or the packer's code has changed, and jobs run side by side.
/// </para>
/// </summary>
public interface IContentPacker
{
    /// <summary>Lists the work without doing it: this runs on every build.</summary>
    IEnumerable<PackJob> FindJobs(ContentSource content);
}
