namespace Valley.Battle;

/// <summary>The picture of a unit or pet that nobody watches.</summary>
public sealed class NoView : IEntityView, IPetView
{
    public static readonly NoView Instance = new();
}
