namespace Valley.Battle;

/// <summary>
/// One set of rules of a mode. All cores have entered before the first finishes entering, so what one core sets up in
/// <see cref="Enter"/> the others may use in <see cref="EnterFinish"/>; leaving goes the same way.
/// </summary>
public interface IGameCore : ILogicFrame
{
    void Enter()
    {
    }

    void EnterFinish()
    {
    }

    void Exit()
    {
    }

    void ExitFinish()
    {
    }

    void ILogicFrame.OnLogicFrame()
    {
    }
}
