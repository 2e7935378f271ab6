using CsMsg;
using Valley.Client;

namespace Festival;

/// <summary>Counts the maps that open while the player is there.</summary>
public sealed class LanternMgr : LobbyManager
{
    public int Lit { get; private set; }

    public override void ResetData() => Lit = 0;

    [Push]
    private void OnNewMap(s2c_onNewMap push) => Lit += push.Map.Id;
}

public static class LanternsOfPlayer
{
    public static int Lit() => GameDataManager.Inst.UserData!.Get<LanternMgr>().Lit;
}
