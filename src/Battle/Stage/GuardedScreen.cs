namespace Valley.Battle;

internal sealed class GuardedScreen(IBattleScreen screen) : IBattleScreen
{
    public void LoadPanel(int id)
    {
        try
        {
            screen.LoadPanel(id);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.LoadPanel");
        }
    }

    public void InitPanels()
    {
        try
        {
            screen.InitPanels();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.InitPanels");
        }
    }

    public void OpenPanel(int id)
    {
        try
        {
            screen.OpenPanel(id);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.OpenPanel");
        }
    }

    public void ClosePanel(int id)
    {
        try
        {
            screen.ClosePanel(id);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.ClosePanel");
        }
    }

    public void CloseAllPanels()
    {
        try
        {
            screen.CloseAllPanels();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.CloseAllPanels");
        }
    }

    public void UnloadAllWindow()
    {
        try
        {
            screen.UnloadAllWindow();
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.UnloadAllWindow");
        }
    }

    public void ShowGuide(int noviceId)
    {
        try
        {
            screen.ShowGuide(noviceId);
        }
        catch (Exception fault)
        {
            Stage.Report(fault, "Screen.ShowGuide");
        }
    }
}
