/*
 * Checks writing to encrypted database files, both through the service and with a file made by
 * plain SQLite calls. Each test works in a folder of its own; its connection closes at the end of
 * the method, before Dispose removes the folder.
 */
using System.Text;
using SQLitePCL;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class WritingTests : IDisposable
{
    private readonly FolderOfItsOwn _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void RowsAreWrittenChangedAndDeleted()
    {
        string file = IPath.Combine(Folders.Persistent, "own.db");
        using TableConnection connection = SqliteLoder.CreateConnetion(file, OpenFlags.ReadWrite | OpenFlags.Create);
        SQLiteService database = new(connection);
        database.CreateTableDB<Playerguide>();
        database.InsertTable(new[] { new Playerguide { Id = 2, eventID = 7 }, new Playerguide { Id = 1 } });
        database.UpdateDB(new Playerguide { Id = 2, eventID = 8 });
        // The row given for deletion carries just an Id, so that is enough to find it. Row 2
        // remains, with eventID changed from 7 to 8.
        database.DeleteDB(new Playerguide { Id = 1 });
        Assert.Equal([(2, 8)], database.GetTable<Playerguide>().Select(row => (row.Id, row.eventID)));
        Assert.Throws<DatabaseException>(() => TableConnection.Open(file, OpenFlags.ReadOnly, "another key"));
    }

    [Fact]
    public void FileOfAnotherToolOpensWithTheSameKey()
    {
        string file = IPath.Combine(Folders.Persistent, "foreign.db");
        Batteries_V2.Init();
        raw.sqlite3_open(file, out sqlite3 foreign);
        // The key has to be set after opening and before the first statement, or SQLite would
        // create the tables without it.
        raw.sqlite3_key(foreign, Encoding.UTF8.GetBytes(Keys.Database));
        Assert.Equal(raw.SQLITE_OK, raw.sqlite3_exec(foreign, "create table playerguide (Id integer, eventID integer); insert into playerguide values (3, 9)"));
        foreign.Dispose();
        using TableConnection connection = SqliteLoder.CreateConnetion(file, OpenFlags.ReadOnly);
        Assert.Equal(9, new SQLiteService(connection).FindRow<Playerguide>(3)!.eventID);
    }
}
