/*
 * Passes both flags on to the game's class, whose full name keeps the call from returning here.
 */
namespace Festival;

public static class QNLauncherBridge
{
    public static void Start(bool isInterpreterMode, bool isRefMode) => Valley.Client.QNLauncherBridge.Start(isInterpreterMode, isRefMode);
}
