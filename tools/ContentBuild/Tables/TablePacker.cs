/*
 * Runs the checks over the tables and, only if the output has no faults, writes every schema's
 * rows into a database. Pack reports all faults before it decides, so they show up together. Write
 * needs a real file for SQLite, so it builds the database in the temporary folder and hands back
 * its bytes.
 */
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Checks all tables and packs them into the enciphered database "Local.db".</summary>
public sealed class TablePacker : IContentPacker
{
    internal const string JobName = "tables";

    private const string DatabaseName = "Local.db";

    // The classes of the rows and of the skills are found without being called by their names.
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob(JobName, [TableSet.Folder, "src/Foundation/Tables", "src/Battle/Skills"], output => Pack(content.Tables, output))];

    private static void Pack(TableSet tables, PackOutput output)
    {
        Fault[] faults =
        [
            .. tables.Faults, .. ReferenceCheck.Run(tables), .. ValueCheck.Run(tables), .. SkillCheck.Run(tables),
            .. ShotTimeCheck.Run(tables), .. EventCheck.Run(tables), .. HeroCheck.Run(tables),
        ];
        foreach (Fault fault in faults) output.Fault(fault);
        if (!output.HasFaults) output.File(DatabaseName, Write(tables));
    }

    private static byte[] Write(TableSet tables)
    {
        string file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        try
        {
            // The connection must be closed before the file is read below, so that everything is
            // written and the file is free.
            using (TableConnection connection = TableConnection.Open(file, OpenFlags.ReadWrite | OpenFlags.Create, Keys.Database))
            {
                SQLiteService database = new(connection);
                // One transaction for all tables spares a commit for each insert.
                connection.Transact(() =>
                {
                    foreach (TableSchema schema in TableSchema.All)
                    {
                        // Also runs for a schema without rows, so its table exists, though empty.
                        database.CreateDBByType(schema.Row);
                        database.InsertTable(tables.Rows(schema.Row).Select(row => row.Record));
                    }
                });
            }
            return File.ReadAllBytes(file);
        }
        finally
        {
            // Runs after a failure too; File.Delete doesn't mind if the file was never created.
            File.Delete(file);
        }
    }
}
