using CsMsg;
using Google.Protobuf;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TeamQuestionTests() : LobbyWindowTest("Window/500")
{
    [Fact]
    public void What_the_player_who_leaves_was_asked_is_not_shown_to_the_next_one()
    {
        Node team = UIManager.Inst.GetWindow(Windows.Main)!.Transform.Need("Team");
        Press(team, "OutTeam/OutTeamBtn");
        Hub.Pushes.Run("onOutTeam", new s2c_onOutTeam { Uid = SamplePlayer.Uid }.ToByteArray());
        Hub.Pushes.Run("onGetTeamInvite", new s2c_onGetTeamInvite { Uid = 1, Nickname = "Bert" }.ToByteArray());
        Assert.Equal(["tips_out", "tips_invite"], Asked());
        Hub.ResetData();
        Assert.Empty(Asked());

        IEnumerable<string> Asked() => team.Need("TeamMessage").Children.Where(question => question.Active).Select(question => question.Name);
    }
}
