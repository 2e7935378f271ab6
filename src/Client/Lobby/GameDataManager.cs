using Valley.Foundation;

namespace Valley.Client;

/// <summary>The root of all that the client knows while it runs.</summary>
public sealed class GameDataManager
{
    private static GameDataManager? _instance;

    public static GameDataManager Inst => _instance ??= new GameDataManager();

    public LocalSetting LocalSetting { get; private set; } = new();

    /// <summary>Nothing before <see cref="Init"/>.</summary>
    public UserNetData? UserData { get; private set; }

    /// <summary>Once, when the tables are open and the first window shows.</summary>
    public void Init()
    {
        LocalSetting = new LocalSetting();
        LocalSetting.Load();
        // Managers look each other up here while they are being made.
        UserData = new UserNetData();
        UserData.Load();
    }
}
