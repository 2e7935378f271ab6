using System.Collections;
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fetches the ranking, at most every half minute; in between the last one serves.</summary>
public sealed class RankingMgr : LobbyManager
{
    private const float SecondsBetweenAsks = 30;

    private int? _resting;

    public TrophyDateInfo? s_Trophy { get; private set; }

    public override void ResetData() => (_resting, s_Trophy) = (null, null);

    /// <param name="action">Runs when there is a ranking to show.</param>
    public void SendMsg_GetTrophy(Action? action)
    {
        if (s_Trophy is not null && _resting is { } id && IEnumeratorTool.GetRoutineRunningStateById(id))
        {
            action?.Invoke();
            return;
        }
        Gateway.Request<s2c_info_main_getRankList>("info.main.getRankList", new c2s_info_main_getRankList(), reply =>
        {
            _resting = IEnumeratorTool.StartRoutine(Rest());
            s_Trophy = new TrophyDateInfo(reply);
            action?.Invoke();
        });
    }

    private IEnumerator Rest()
    {
        yield return Wait.Seconds(SecondsBetweenAsks);
        _resting = null;
    }
}

public sealed partial class UserNetData
{
    public RankingMgr RankingMgr => Get<RankingMgr>();
}
