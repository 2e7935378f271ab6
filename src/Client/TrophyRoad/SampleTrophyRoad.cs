/*
 * Fills the login message of a sample player with season data and answers his reward claims with
 * an empty reply; other routes get null.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>The made-up player has taken some rewards and could take more.</summary>
public sealed class SampleTrophyRoad : ISamplePlayer
{
    /// <summary>
    /// Bits 1 to 10 are set and bit 0 is clear.
    /// </summary>
    private const int Days = 86400, FirstTenRewards = 0b11111111110;

    public void Fill(s2c_connector_main_enter entry)
    {
        entry.Role.SeasonAward.Add(FirstTenRewards);
        entry.Role.UnlockedSkill.Add([10005, 30001, 20001, 10007, 30007]);
        entry.Role.SeasonEndTime = entry.Time + 17 * Days;
    }

    public IMessage? Answer(string route, byte[] request) => route == "info.role.getCupReward" ? new s2c_info_role_getCupReward() : null;
}
