/*
 * Handles the name, portrait, frame and kill show that a player picks, and builds the cards and
 * the ranking that others see. Changes go straight into player.Role; new names, portraits and
 * frames are then told to friends, and names to the team as well. Role.Guide is a set of bits:
 * FinishStep sets them on request, and PayForName uses two of them to know whether a change is
 * still free. Trophies.Set calls UnlockShows once the best score is up to date.
 */
using System.Text;
using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>What players show of themselves, and what they set for themselves.</summary>
internal sealed class Profile(World world) : Feature(world)
{
    private const int LongestNickname = 14, PriceOfNickname = 100;
    private const int ShowsByTrophies = 1;
    private const int MostRanked = 100;

    public s2c_info_role_changeNickname Rename(Player player, c2s_info_role_changeNickname request)
    {
        string name = request.Nickname.Trim();
        // Length is taken after trimming and counts UTF-16 units, so a symbol outside the basic
        // plane, such as most emoji, uses up two of the 14.
        Refusal.If(name.Length is 0 or > LongestNickname, Code.NicknameLength);
        Refusal.If(!IsVisible(name), Code.NameNotAllowed);
        // Case is ignored among players, but the player himself is left out, so he can send his
        // own name again or change only its case.
        Refusal.If(World.Players.All.Any(other => other != player && other.Role.Nickname.Equals(name, StringComparison.OrdinalIgnoreCase)), Code.NicknameTaken);
        // Paying must come before the name is set: PayForName compares with the old name, and a
        // refusal for lack of diamonds leaves that name in place.
        PayForName(player, name);
        player.Role.Nickname = name;
        World.Teams.TellName(player);
        World.Friends.Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.Nickname1, Nickname = name });
        return new s2c_info_role_changeNickname();
    }

    public s2c_info_role_changeHeadInfo ChangeLooks(Player player, c2s_info_role_changeHeadInfo request)
    {
        const int Portrait = 1, Frame = 2, KillShow = 3;
        roleInfo.Types.IheadInfo head = player.Role.HeadInfo;
        // The type selects the list that must contain the id. An unknown type is refused here,
        // before anything is changed, so the last else below can only mean a kill show.
        RepeatedField<int> owned = request.Type switch
        {
            Portrait => player.Role.HeadIdArr,
            Frame => player.Role.FrameIdArr,
            KillShow => player.Role.ShowIdArr,
            _ => throw new Refusal(Code.NotPossible),
        };
        Refusal.If(!owned.Contains(request.Id), Code.NotOwned);
        if (request.Type == Portrait) head.HeadId = request.Id;
        else if (request.Type == Frame) head.FrameId = request.Id;
        else head.ShowId = request.Id;
        if (request.Type == Portrait) World.Friends.Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.HeadId1, HeadId = request.Id });
        if (request.Type == Frame) World.Friends.Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.FrameId1, FrameId = request.Id });
        return new s2c_info_role_changeHeadInfo { Type = request.Type, Id = request.Id };
    }

    public s2c_info_role_changeFriendAskOk SwitchRequests(Player player, c2s_info_role_changeFriendAskOk request)
    {
        player.Role.FriendAskOk = player.Role.FriendAskOk == 1 ? 0 : 1;
        return new s2c_info_role_changeFriendAskOk { FriendAskOk = player.Role.FriendAskOk };
    }

    public void FinishStep(Player player, c2s_info_role_setGuideOk request)
    {
        // The index comes from the client and becomes a shift count, of which C# uses only the low
        // five bits: an undefined 33 would set bit 1. Hence the check against the enum.
        if (Enum.IsDefined(request.Index)) player.Role.Guide |= 1 << (int)request.Index;
    }

    public s2c_info_main_getUserInfoShow Show(Player player, c2s_info_main_getUserInfoShow request)
    {
        // Those who are not there, such as the server's own fighters, show an empty card: the reply has no code.
        roleInfo shown = World.Players.Find(request.Uid)?.Role ?? new roleInfo { Uid = request.Uid, HeadInfo = player.Role.HeadInfo, WinInfo = NewRole.NoWins() };
        return new s2c_info_main_getUserInfoShow
        {
            Uid = shown.Uid, UidCode = shown.UidCode, Nickname = shown.Nickname, HeadId = shown.HeadInfo.HeadId,
            FrameId = shown.HeadInfo.FrameId, Score = shown.Score, WinInfo = shown.WinInfo.Clone(),
        };
    }

    public s2c_info_main_getRankList Rank(Player player, c2s_info_main_getRankList request) => new()
    {
        List =
        {
            World.Players.All.Select(other => other.Role).Where(role => role.Score > 0).OrderByDescending(role => role.Score).Take(MostRanked)
                .Select(role => new s2c_info_main_getRankList.Types.IrankUser
                {
                    Uid = role.Uid, Nickname = role.Nickname, HeadId = role.HeadInfo.HeadId, FrameId = role.HeadInfo.FrameId, Score = role.Score, WinPro = WinsPerHundred(role.WinInfo),
                }),
        },
    };

    /// <summary>Some kill broadcasts are earned with trophies.</summary>
    public void UnlockShows(Player player)
    {
        // MaxScore counts here, not Score, so a show is still earned after trophies have fallen.
        // Shows already in ShowIdArr are skipped, which makes repeated calls harmless.
        foreach (Ingameperformance show in Tables.All<Ingameperformance>())
        {
            if (show.Condition != ShowsByTrophies || show.ConditionValue > player.Role.MaxScore || player.Role.ShowIdArr.Contains(show.Id)) continue;
            player.Role.ShowIdArr.Add(show.Id);
            player.Push(new s2c_onGetHeadInfoRes { Type = s2c_onGetHeadInfoRes.Types.E_headInfo.ShowId, Id = show.Id });
        }
    }

    /// <summary>On one line, and something to see.</summary>
    private static bool IsVisible(string name) => !name.Any(letter => char.IsControl(letter) || letter is '\u2028' or '\u2029')
        && name.EnumerateRunes().Any(rune => Rune.IsLetterOrDigit(rune) || Rune.IsPunctuation(rune) || Rune.IsSymbol(rune));

    private static int WinsPerHundred(roleInfo.Types.IroleWinInfo info)
    {
        // Index 0 holds wins and index 1 losses, added up over both kinds of map.
        int won = info.MapMain[0] + info.MapPk[0], lost = info.MapMain[1] + info.MapPk[1];
        // The test for zero wins also keeps a player without battles from dividing by zero. The
        // division rounds down: 2 won and 1 lost give 200 / 3 = 66.
        return won == 0 ? 0 : won * 100 / (won + lost);
    }

    /// <summary>The first name and one change are free, and so is the name that he has: he may not have heard that it went well.</summary>
    private void PayForName(Player player, string name)
    {
        // Each bit marks a free change as used. The first call sets Named, the next one with a
        // different name sets Renamed, and from then on a different name costs 100 diamonds. The
        // comparison is exact, so a change of case counts as a different name.
        const int Named = 1 << (int)c2s_info_role_setGuideOk.Types.E_guide.Newname, Renamed = 1 << (int)c2s_info_role_setGuideOk.Types.E_guide.ChangeNickname;
        if ((player.Role.Guide & Named) == 0) player.Role.Guide |= Named;
        else if (name == player.Role.Nickname) return;
        else if ((player.Role.Guide & Renamed) == 0) player.Role.Guide |= Renamed;
        else World.Wallet.Pay(player, Currency.Diamonds, PriceOfNickname);
    }
}
