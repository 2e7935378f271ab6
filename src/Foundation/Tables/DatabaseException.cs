namespace Valley.Foundation;

public sealed class DatabaseException(string message, int code) : Exception(message)
{
    /// <summary>The database library's own result code.</summary>
    public int Code { get; } = code;
}
