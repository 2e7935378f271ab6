namespace Valley.Foundation;

/// <summary>Steps of the new-player guide in the lobby; the steps of one guide are read with the condition "eventID={0}".</summary>
public sealed record Playerguide : ITableRow
{
    /// <summary>Step id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";

    /// <summary>Guide the step belongs to (the query condition).</summary>
    public int eventID { get; set; }

    /// <summary>Window id whose control is highlighted.</summary>
    public int windowID { get; set; }

    public int Index { get; set; }

    /// <summary>Non-zero: a hint box is shown.</summary>
    public int bHint { get; set; }

    /// <summary>Seconds before the step shows.</summary>
    public float delayTime { get; set; }

    /// <summary>Position of the hint box.</summary>
    public int HintPos { get; set; }

    /// <summary>Translation id of the hint.</summary>
    public int HintTip { get; set; }

    /// <summary>Non-zero: a highlight hole is cut around the control.</summary>
    public int bHole { get; set; }

    /// <summary>Non-zero: the control is an element of a list.</summary>
    public int bInList { get; set; }

    /// <summary>Path of the control inside the window.</summary>
    public string TagetName { get; set; } = "";

    /// <summary>Element index in the list.</summary>
    public int ListItemName { get; set; }

    /// <summary>Resource id of the hole picture.</summary>
    public int HoleIcon { get; set; }

    public int HoleEffect { get; set; }
    public List<float> bHintList { get; set; } = [];
}
