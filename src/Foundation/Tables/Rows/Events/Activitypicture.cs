namespace Valley.Foundation;

/// <summary>Pictures that greet a player and lead to an activity.</summary>
public sealed record Activitypicture : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Resourcetration>] public int Picture { get; set; }
    [References<Activityinfo>] public int Activity { get; set; }
}
