/*
 * Answers the ranking's route with thirteen made-up rows and any other route with null; names and
 * uids are read in step, so both arrays need the same length.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

public sealed class SampleRanking : ISamplePlayer
{
    private static readonly string[] _names = ["Moonwell", "长夜将明", "Bramble", "星落之刃Zoë", "铁壁阿诚", "Juniper", "一叶知秋", "小满", "青禾", "Rook", "南风", "阿夏", "老周"];
    private static readonly int[] _uids = [2003, 3001, 2102, SamplePlayer.Uid, 2001, 2202, 2301, 2004, 2006, 2007, 2002, 2203, 2005];

    public IMessage? Answer(string route, byte[] request)
    {
        if (route != "info.main.getRankList") return null;
        s2c_info_main_getRankList reply = new();
        // TrophyDateInfo ranks by place and does not sort: the player, fourth here, stands between
        // rows that score 1528 and 1354.
        for (int i = 0; i < _names.Length; i++)
            reply.List.Add(new s2c_info_main_getRankList.Types.IrankUser
            {
                Uid = _uids[i], Nickname = _names[i], HeadId = 1 + i % 4, FrameId = 1 + i % 3, Score = _uids[i] == SamplePlayer.Uid ? SamplePlayer.Trophies : 1702 - 87 * i, WinPro = 71 - 2 * i,
            });
        return reply;
    }
}
