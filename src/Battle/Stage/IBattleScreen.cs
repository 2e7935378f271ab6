/*
 * Empty default bodies let NoStage implement the whole interface without a member, and let a
 * screen write only the calls it handles.
 */
namespace Valley.Battle;

/// <summary>The battle's panels.</summary>
public interface IBattleScreen
{
    void LoadPanel(int id) { }

    void InitPanels() { }

    void OpenPanel(int id) { }

    void ClosePanel(int id) { }

    void CloseAllPanels() { }

    void UnloadAllWindow() { }

    void ShowGuide(int noviceId) { }
}
