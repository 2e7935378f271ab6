namespace Valley.Client;

/// <summary>Ways into the store, for all who want the player to get more of something.</summary>
public sealed partial class StoreMgr
{
    /// <summary>Where the window opens the next time; none is wherever there is most to see.</summary>
    public StoreType m_OpenType { get; set; }

    private static Window_Store? Window => UIManager.Inst.GetWindow(Windows.Store) as Window_Store;

    public void OpenStoreUI(StoreType type)
    {
        m_OpenType = type;
        if (UIManager.Inst.FindNowWindow() is not 0 and var present) UIManager.Inst.CloseWindow(present);
        UIManager.Inst.ShowWindow(Windows.Store);
    }

    public StoreType AutoSelectOpenType(StoreType type) => type switch
    {
        not StoreType.None => type,
        _ when Hub.redPointMgr.GetRedPointNum((Windows.Store, FreeBox)) > 0 => StoreType.Treasure,
        _ => StoreType.DaliySale,
    };

    /// <summary>Moves the store to a page when it is open.</summary>
    public void MoveIndex(StoreType type)
    {
        if (Window is { IsLoad: true, IsClose: false } open) open.MoveToIndex(type);
    }

    /// <summary>To a page from anywhere, also from within the store.</summary>
    public void GoTo(StoreType type)
    {
        if (Window is { IsLoad: true, IsClose: false }) MoveIndex(type);
        else OpenStoreUI(type);
    }
}
