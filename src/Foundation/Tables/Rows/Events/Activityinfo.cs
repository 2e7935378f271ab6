namespace Valley.Foundation;

/// <summary>What goes on for some days and then begins anew. The client gets it from the server.</summary>
public sealed record Activityinfo : ITableRow
{
    /// <summary>From 1 to 9: each run adds its own tens.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";

    /// <summary>1 sign-in, 2 daily luck, 3 fund, 5 lucky wheel, 6 market.</summary>
    public int ActivityType { get; set; }

    /// <summary>Chinese, "#", English.</summary>
    public string ActivityName { get; set; } = "";

    public string Des { get; set; } = "";

    /// <summary>Gold for the fund, diamonds for a turn of the wheel.</summary>
    public int Price { get; set; }

    /// <summary>Diamonds for ten turns of the wheel.</summary>
    public int PriceOfTen { get; set; }

    /// <summary>Luck: how often one can draw in a run. Wheel: after so many turns the great prize comes at the latest.</summary>
    public int Draws { get; set; }
}
