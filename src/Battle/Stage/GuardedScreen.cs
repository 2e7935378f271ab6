/*
 * Forwards panel calls to the wrapped screen, each under its own Guard.Call, so a failed load does
 * not keep a later open or close from being tried. Ids pass through unchecked, and no record is
 * kept of which panels are open.
 */
namespace Valley.Battle;

internal sealed class GuardedScreen(IBattleScreen screen) : IBattleScreen
{
    public void LoadPanel(int id) => Guard.Call(screen, id, static (it, id) => it.LoadPanel(id));

    public void InitPanels() => Guard.Call(screen, static it => it.InitPanels());

    public void OpenPanel(int id) => Guard.Call(screen, id, static (it, id) => it.OpenPanel(id));

    public void ClosePanel(int id) => Guard.Call(screen, id, static (it, id) => it.ClosePanel(id));

    public void CloseAllPanels() => Guard.Call(screen, static it => it.CloseAllPanels());

    public void UnloadAllWindow() => Guard.Call(screen, static it => it.UnloadAllWindow());

    public void ShowGuide(int noviceId) => Guard.Call(screen, noviceId, static (it, noviceId) => it.ShowGuide(noviceId));
}
