/*
 * Lets a caller step an object through one parameterless call.
 */
namespace Valley.Battle;

public interface ILogicFrame
{
    void OnLogicFrame();
}
