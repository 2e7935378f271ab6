/*
 * Checks how the table loader finds, copies and refuses database files. The class is its own
 * routine runner: the constructor puts it into IEnumeratorTool and lets the loader's two callbacks
 * write to _told, so the steps of a load run to their end within one call. The tests set the
 * folders, load and compare _told. Folders, callbacks, runner and tables are static, so Dispose
 * has to put them back for the tests that follow.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class LoaderTests : IRoutineRunner, IDisposable
{
    private readonly FolderOfItsOwn _folder = new();
    private readonly string _packagedBefore = Folders.Packaged, _dataBefore = Folders.Data;
    private readonly List<string> _told = [];

    public LoaderTests()
    {
        IEnumeratorTool.inst = this;
        SqliteLoder.CopyComplete = () => _told.Add("open");
        SqliteLoder.LoadFailed = _ => _told.Add("failed");
    }

    public void Dispose()
    {
        // The callbacks go first, so that loading the built tables again writes nothing to _told.
        SqliteLoder.CopyComplete = null;
        SqliteLoder.LoadFailed = null;
        (Folders.Packaged, Folders.Data) = (_packagedBefore, _dataBefore);
        IEnumeratorTool.inst = null;
        SqliteLoder.Load(BuiltContent.Folder);
        _folder.Dispose();
    }

    IPending IRoutineRunner.Start(IEnumerator steps)
    {
        // Drives the steps to their end before returning, so an endless routine would hang the
        // test. A yielded IEnumerator is finished before the outer steps go on; other yielded
        // values are passed over.
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner) ((IRoutineRunner)this).Start(inner);
            Thread.Yield();
        }
        return null!;
    }

    void IRoutineRunner.Stop(IPending routine) { }

    void IRoutineRunner.StopAll() { }

    [Fact]
    public void PackagedTablesAreCopiedOnce()
    {
        Folders.Packaged = BuiltContent.Folder;
        Load(IPath.Combine(Folders.Persistent, "nowhere"));
        // With no packaged tables left, the second load has to get by with the copy that the first
        // one made.
        Folders.Packaged = "gone";
        Load(IPath.Combine(Folders.Persistent, "nowhere"));
        Assert.Equal(["open", "open"], _told);
        Assert.NotEmpty(SqliteHelper.DB.GetTable<Hero>());
    }

    [Fact]
    public void DamagedCopyGivesWayToThePackagedTablesUntilTheNextUpdateSeesThatItIsMissing()
    {
        Folders.Packaged = BuiltContent.Folder;
        string copy = IPath.Combine(Folders.Persistent, $"{QNUtils.GetPlatformPath()}/Local.db");
        byte[] whole = File.ReadAllBytes(IPath.Combine(BuiltContent.Folder, "Local.db"));
        // The length stays the same and the last 5000 bytes become zero, so the damage shows in
        // the content and not in the size.
        FileHelper.WriteAllBytes(copy, [.. whole[..^5000], .. new byte[5000]]);
        FileHelper.WriteAllText(LocalCopies.List, "what is there");
        Load(Folders.Persistent);
        Assert.Equal(["open"], _told);
        Assert.NotEmpty(SqliteHelper.DB.GetTable<Hero>());
        Assert.Equal((true, false), (File.Exists(LocalCopies.List), File.Exists(copy)));
    }

    [Fact]
    public void MissingAndForeignFilesAreTold()
    {
        Folders.Packaged = "gone";
        Load("nowhere");
        // A file that exists but holds no database must end in the same callback as a missing one.
        FileHelper.WriteAllBytes(IPath.Combine(Folders.Persistent, $"{QNUtils.GetPlatformPath()}/Local.db"), new byte[8192]);
        Load(Folders.Persistent);
        Assert.Equal(["failed", "failed"], _told);
        Assert.Null(SqliteLoder.Connection);
    }

    [Fact]
    public void WithoutFramesMissingTablesEndTheProgram() =>
        Assert.Throws<FileNotFoundException>(() => SqliteLoder.LoadAtOnce("nowhere"));

    [Fact]
    public void NewTablesReachThePackagesOfAllPlatforms()
    {
        (Folders.Data, Folders.Packaged) = (IPath.Combine(Folders.Persistent, "tree"), IPath.Combine(Folders.Persistent, "packed"));
        FileHelper.WriteAllText($"{Folders.Data}/ResourceArt/TableDB/Local.db", "new");
        // iOS starts with an older file and the other two with none, so both overwriting and
        // creating are covered.
        FileHelper.WriteAllText($"{Folders.Packaged}/iOS/Local.db", "old");
        IEnumeratorTool.StartRoutine(SqliteLoder.CopyDB("nowhere"));
        IEnumeratorTool.Update();
        Assert.All(["Android", "iOS", "Windows"], platform => Assert.Equal("new", File.ReadAllText($"{Folders.Packaged}/{platform}/Local.db")));
    }

    private static void Load(string root)
    {
        SqliteLoder.Load(root);
        IEnumeratorTool.Update();
    }
}
