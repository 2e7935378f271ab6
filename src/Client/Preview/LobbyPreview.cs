using Valley.Foundation;

namespace Valley.Client;

/// <summary>Opens one window or widget of the lobby for the made-up player: "Window/1000", "Widget/1200".</summary>
public static class LobbyPreview
{
    public const string Window = "Window", Widget = "Widget";

    public static void Open(string what)
    {
        string[] parts = what.Split('/');
        if (parts.Length != 2 || !int.TryParse(parts[1], out int number)) throw new FormatException($"\"{what}\" needs the number of a window.");
        BareStart.Open(() =>
        {
            SampleGateway gateway = OpenHub();
            if (parts[0] == Widget) UIWidgetManager.Inst.GetWidgetWindow(number)?.Show(gateway.SubjectOf((WidgetEnum)number));
            else UIManager.Inst.ShowWindow(number);
        });
    }

    /// <summary>Loads every window that there is, because they open one another; then the player comes in, as in the game.</summary>
    private static SampleGateway OpenHub()
    {
        GameDataManager.Inst.Init();
        UIWidgetManager.Inst.LoadWidget([.. Enum.GetValues<WidgetEnum>().Select(widget => (int)widget).Where(widget => UIWidgetManager.Inst.GetClassData($"{widget}") is not null)]);
        UIManager.Inst.LoadWindows([.. UIManager.Inst.GetAllClassDatas().Select(found => found.Attribute.IntTag)]);
        SampleGateway gateway = SampleGateway.Enter();
        Hub.InitNetData();
        return gateway;
    }
}
