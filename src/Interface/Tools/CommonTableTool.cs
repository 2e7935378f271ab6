using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Single numbers that designers set, such as limits and prices.</summary>
public static class CommonTableTool
{
    /// <summary>0 for a row that the table lacks.</summary>
    public static int ValueOf(int row) => (int)(SqliteHelper.DB.FindRow<Common>(row)?.Value ?? 0);
}
