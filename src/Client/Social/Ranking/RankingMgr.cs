using System.Collections;
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fetches the ranking, at most every half minute; in between the last one serves.</summary>
public sealed class RankingMgr : LobbyManager
{
    private const float SecondsBetweenAsks = 30;

    private bool _isResting;

    public TrophyDateInfo? s_Trophy { get; private set; }

    public override void ResetData() => (_isResting, s_Trophy) = (false, null);

    /// <param name="action">Runs when there is a ranking to show.</param>
    public void SendMsg_GetTrophy(Action? action)
    {
        if (s_Trophy is not null && _isResting)
        {
            action?.Invoke();
            return;
        }
        Gateway.Request<s2c_info_main_getRankList>(new c2s_info_main_getRankList(), reply =>
        {
            _isResting = true;
            IEnumeratorTool.StartRoutine(Rest());
            s_Trophy = new TrophyDateInfo(reply);
            action?.Invoke();
        });
    }

    private IEnumerator Rest()
    {
        yield return Wait.Seconds(SecondsBetweenAsks);
        _isResting = false;
    }
}

public sealed partial class UserNetData
{
    public RankingMgr RankingMgr => Get<RankingMgr>();
}
