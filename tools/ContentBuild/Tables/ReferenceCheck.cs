/*
 * Follows the References of the columns in all schemas and reports each id above 0 that the target
 * table lacks. A new reference needs no code here, only a column that declares it.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Every id that names a row of another table must have that row; 0 and below name none.</summary>
internal static class ReferenceCheck
{
    public static IEnumerable<Fault> Run(TableSet tables)
    {
        foreach (TableSchema schema in TableSchema.All)
        {
            foreach (TableColumn column in schema.Columns)
            {
                if (column.References is not { } target) continue;
                foreach (TableRow row in tables.Rows(schema.Row))
                {
                    foreach (int id in Named(column.ValueOf(row.Record)).Where(id => id > 0 && !tables.Has(target, id)))
                        yield return row.Fault(column.Name, $"{column.Name}: there is no {target.Name} {id}");
                }
            }
        }
    }

    /// <summary>
    /// Brings single ids and lists to one form. Null yields nothing, and so does a string, whose
    /// elements are characters and not numbers.
    /// </summary>
    private static IEnumerable<int> Named(object? value) => value switch
    {
        int id => [id],
        IEnumerable list => list.OfType<int>(),
        _ => [],
    };
}
