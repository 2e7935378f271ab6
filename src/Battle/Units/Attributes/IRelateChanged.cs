namespace Valley.Battle;

/// <summary>What follows from the change of a value.</summary>
public interface IRelateChanged
{
    void Handler();

    void Reset();
}
