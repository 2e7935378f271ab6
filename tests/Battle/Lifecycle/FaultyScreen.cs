/*
 * Throws the same exception from each of its IBattleScreen methods, which shows whether a caller
 * can go on without a working screen.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Panels that fail at every call.</summary>
internal sealed class FaultyScreen : IBattleScreen
{
    public void LoadPanel(int id) => Fail();

    public void InitPanels() => Fail();

    public void OpenPanel(int id) => Fail();

    public void ClosePanel(int id) => Fail();

    public void CloseAllPanels() => Fail();

    public void UnloadAllWindow() => Fail();

    public void ShowGuide(int noviceId) => Fail();

    /// <summary>
    /// The shared message lets a test recognise this failure in a log.
    /// </summary>
    private static void Fail() => throw new InvalidOperationException("A broken panel");
}
