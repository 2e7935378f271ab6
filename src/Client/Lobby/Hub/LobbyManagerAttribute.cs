namespace Valley.Client;

/// <summary>
/// Marks a manager that the hub makes at the start of the program, in this order: a later one may use the earlier ones
/// in its constructor.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LobbyManagerAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Forgets at logout what belongs to the player who leaves.</summary>
public interface IForgetsPlayer
{
    /// <summary>The smaller ones are reset first.</summary>
    int ResetOrder => 0;

    void ResetData();
}
