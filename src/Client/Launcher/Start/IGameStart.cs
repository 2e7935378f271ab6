namespace Valley.Client;

/// <summary>What the launcher starts and then calls in every frame.</summary>
public interface IGameStart
{
    void Start();

    void Tick();

    void LateTick();
}

/// <summary>The launcher runs the class whose index is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameStartAtrribute(int index) : Attribute
{
    public int Index { get; } = index;
}
