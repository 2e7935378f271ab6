using CsMsg;
using Valley.Battle;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class LostMatchTests : LobbyTest
{
    /// <summary>The search ends behind a lost line: nobody but the answer to his return can tell the player.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Whoever_comes_back_to_no_search_is_in_the_hall(bool hasLessonMeanwhile, bool hasGivenUp)
    {
        if (hasLessonMeanwhile) Hub.battleWay.Begin(new BattleLoadData(EBattleMode.ENoviceGuide));
        Hub.Pushes.Run(new s2c_onStartMatch { UserNum = 1, NeedNum = 6 });
        if (hasGivenUp) Hub.battleMatchingMgr.SendMsg_CancelMatch();
        Hub.NetSetBaseInfo(Server.Entry());
        Assert.Equal(GameState.InHall, Hub.netManager.GameNowState);
        Assert.NotEqual(BattleStep.Sought, Hub.battleWay.Step);
    }
}
