/*
 * The life of a mode: set-up, logic frames, then clearing away.
 */
namespace Valley.Battle;

public interface IGameSystem
{
    void Init();

    void OnFrameSyncUpdate();

    void Clear();
}
