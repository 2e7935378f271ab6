using System.Runtime.CompilerServices;
using Valley.Foundation;

namespace Valley.Tests;

/// <summary>Most of the game's errors are written only while its log is on: only then can they fail a test.</summary>
internal static class WholeLog
{
    [ModuleInitializer]
    internal static void Open() => (BDebug.isLog, BDebug.EnumLogType) = (true, LogType.All);
}
