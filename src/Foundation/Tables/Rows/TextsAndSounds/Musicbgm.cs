/*
 * Maps a music id to the Resourcetration row that UiLine names.
 */
namespace Valley.Foundation;

/// <summary>User-interface music by id.</summary>
public sealed record Musicbgm : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Resourcetration>] public int UiLine { get; set; }
}
