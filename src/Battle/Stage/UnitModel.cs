namespace Valley.Battle;

/// <summary>What a unit or area looks like: a row of the resource table, else a template path, else an object of the loaded map.</summary>
public readonly record struct UnitModel(int ResourceId, string? Path = null, bool InMap = false)
{
    public static UnitModel None => default;

    public bool IsNone => ResourceId <= 0 && Path is null;

    public static UnitModel OfMap(string path) => new(0, path, InMap: true);
}
