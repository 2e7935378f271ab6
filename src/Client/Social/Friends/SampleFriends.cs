/*
 * Stands in for the server with fixed data about friends. Fill puts seven friends and two requests
 * into the entry message, which FriendMgr.Enter then sorts by their state. Answer replies to four
 * routes and gives null for others. Whatever code is searched for, the same player 2301 is found.
 */
using CsMsg;
using Google.Protobuf;
using State = CsMsg.friendInfo.Types.E_friendState;
using From = CsMsg.friendInfo.Types.E_friendFromT;

namespace Valley.Client;

/// <summary>The friends of the made-up player.</summary>
public sealed class SampleFriends : ISamplePlayer
{
    /// <summary>
    /// The times reach each kind of presence: 0, 1 and 2 are the three states, 1500 seconds give
    /// minutes, three hours give hours, and nine days lie beyond the limit of seven.
    /// </summary>
    public void Fill(s2c_connector_main_enter entry)
    {
        (string Name, int Score, int Time)[] friends =
        [
            ("铁壁阿诚", 1380, 2), ("南风", 986, SamplePlayer.Now - 3 * 3600), ("Moonwell", 1702, 0), ("小满", 1211, 1), ("老周", 640, SamplePlayer.Now - 9 * 86400),
            ("青禾", 1105, 0), ("Rook", 870, SamplePlayer.Now - 1500),
        ];
        // Numbers run from 2001 to 2007 in the order of the array.
        for (int i = 0; i < friends.Length; i++) entry.Friends.Add(Player(2001 + i, friends[i].Name, friends[i].Score, friends[i].Time, State.Friend));
        entry.Friends.Add(Player(2101, "云边小卖部", 930, 0, State.Ask, From.Search));
        entry.Friends.Add(Player(2102, "Bramble", 1420, 0, State.Ask, From.Game));
    }

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.friend.getRecommendFriends" => new s2c_info_friend_getRecommendFriends
        {
            Friends = { Player(2201, "拾光", 1190, 0, State.None), Player(2202, "Juniper", 1505, 0, State.None), Player(2203, "阿夏", 720, 0, State.None) },
        },
        "info.friend.searchFriend" => new s2c_info_friend_searchFriend { Uid = 2301, Nickname = "一叶知秋", Score = 1333, HeadId = 1, FrameId = 1 },
        "info.friend.askFriend" => new s2c_info_friend_askFriend(),
        "info.main.getUserInfoShow" => Card(c2s_info_main_getUserInfoShow.Parser.ParseFrom(request).Uid),
        _ => null,
    };

    /// <summary>
    /// Looks follow from the number: 2001 gets head 2 (2001 % 4 is 1) and frame 1 (2001 % 3 is 0).
    /// </summary>
    private static friendInfo Player(int uid, string name, int score, int time, State state, From from = From.System) =>
        new() { Uid = uid, Nickname = name, Score = score, Time = time, State = state, FromT = from, HeadId = 1 + (uid % 4), FrameId = 1 + (uid % 3) };

    /// <summary>
    /// The number asked for is echoed, so 2003 gets the code "#F2003", while name, looks and
    /// results stay the same for everybody.
    /// </summary>
    private static s2c_info_main_getUserInfoShow Card(int uid) => new()
    {
        Uid = uid, UidCode = "#F" + uid, Nickname = "铁壁阿诚", HeadId = 1, FrameId = 1, Score = 1380,
        WinInfo = new roleInfo.Types.IroleWinInfo { MaxScore = 1544, Mvp = 31, Kill2 = 84, Kill3 = 12, MapMain = { 120, 87 }, MapPk = { 14, 9 }, MapLuan = { 22 }, Boss = { 3, 418 } },
    };
}
