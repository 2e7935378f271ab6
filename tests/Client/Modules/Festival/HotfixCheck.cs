/*
 * Writes one green line to the game's log from inside the module.
 */
using Valley.Foundation;

namespace Festival;

public static class HotfixCheck
{
    public static void Log() => BDebug.Log("festival module", "green", LogType.UI);
}
