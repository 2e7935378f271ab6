namespace Valley.Foundation;

/// <summary>Daily and weekly tasks.</summary>
public sealed record Taskgame : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public string sss1 { get; set; } = "";
    public int TaskClass { get; set; }
    public int TaskWeight { get; set; }
    public int MustGet { get; set; }

    /// <summary>Panel that the task's jump opens.</summary>
    public int TaskType { get; set; }

    /// <summary>Task arguments: the first is the target count; the list also gives the jump ids.</summary>
    public List<int> TaskTypeValue { get; set; } = [];

    public int JumpPanel { get; set; }
    [References<Taskgame>] public List<int> TaskReject { get; set; } = [];
    [References<Translate>] public int TaskDes { get; set; }
    public int AddupOnetime { get; set; }

    /// <summary>Liveness points given.</summary>
    public int ActiveValue { get; set; }
}
