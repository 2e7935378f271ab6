using CsMsg;
using Valley.Battle;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class LostMatchTests : LobbyTest
{
    /// <summary>The search ends behind a lost line: nobody but the answer to his return can tell the player.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_back_to_no_search_is_in_the_hall(bool hasLessonMeanwhile)
    {
        if (hasLessonMeanwhile) Hub.battleWay.Begin(new BattleLoadData(EBattleMode.ENoviceGuide));
        Push("onStartMatch", new s2c_onStartMatch { UserNum = 1, NeedNum = 6 });
        Hub.NetSetBaseInfo(Server.Entry());
        Assert.Equal(GameState.InHall, Hub.netManager.GameNowState);
    }
}
