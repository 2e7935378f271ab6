namespace Valley.Foundation;

/// <summary>Unit states that a buff can impose.</summary>
public sealed record Buffstateinfo : ITableRow
{
    public int Id { get; set; }

    /// <summary>Non-zero: the unit cannot move.</summary>
    public int IsForbidMove { get; set; }

    /// <summary>Non-zero: no normal attack.</summary>
    public int IsForbidAttack { get; set; }

    /// <summary>Non-zero: no skills.</summary>
    public int IsForbidSkill { get; set; }

    /// <summary>Non-zero: no turret skill.</summary>
    public int IsForbidPagoda { get; set; }

    /// <summary>Non-zero: no item use.</summary>
    public int IsForbidUseProp { get; set; }
}
