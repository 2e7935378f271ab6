namespace Valley.Client;

/// <summary>Lists of the server that hold wins first and losses second. What they lack is 0.</summary>
internal static class WinRecord
{
    public static int At(IReadOnlyList<int> record, int place) => place < record.Count ? record[place] : 0;

    public static int Games(IReadOnlyList<int> record) => At(record, 0) + At(record, 1);

    /// <summary>In percent.</summary>
    public static float Rate(IReadOnlyList<int> record) => At(record, 0) == 0 ? 0 : (float)At(record, 0) / Games(record) * 100;
}
