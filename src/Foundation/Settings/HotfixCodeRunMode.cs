/*
 * Numbers the ways hotfix code can run; GameConfig may leave it null.
 */
namespace Valley.Foundation;

public enum HotfixCodeRunMode
{
    ByInterpreter = 0,
    ByReflection = 1,
}
