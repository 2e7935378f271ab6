/*
 * Checks that an answer with the battle history opens its window only while the player's profile
 * is still open, and not after he has gone back.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class CombatLogTests() : LobbyWindowTest("Window/800")
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_history_opens_only_for_whoever_still_waits_for_it(bool isWaiting)
    {
        if (!isWaiting) UIManager.Inst.GetWindow(Windows.PersonalDate)!.BackTrack();
        Hub.combatLogMgr.DataInfo();
        Assert.Equal(isWaiting, !UIManager.Inst.GetWindow(Windows.CombatLog)!.IsClose);
    }
}
