using CsMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the lobby keeps of one battle, from the server's word to start it to its result.</summary>
public sealed partial class BattleOverMgr
{
    /// <summary>The battle that is to be fought, and where.</summary>
    public sealed class BattleData
    {
        public BattleData(s2c_onGameStart start)
        {
            Code = start.Code;
            GameT = start.GameT;
            RoomId = start.RoomId;
            Token = start.Token;
            RandomSeed = start.RandomSeed;
            Host = start.Host;
            Port = start.Port;
            // Players of one side keep their order: places on the map follow from it, on every machine alike.
            PlayerInfos = [.. start.Players.Select(player => new PlayerInfo(player)).OrderBy(player => player.Camp)];
        }

        public int Code { get; }

        /// <summary>The <see cref="EBattleMode"/>.</summary>
        public int GameT { get; }

        public int RoomId { get; }

        public int Token { get; }

        public int RandomSeed { get; }

        public string Host { get; }

        public int Port { get; }

        public List<PlayerInfo> PlayerInfos { get; }

        public BattleStart ToStart(int uid) => new() { RandomSeed = RandomSeed, PlayerInfos = PlayerInfos, UserId = uid };
    }

    /// <summary>How a battle on the server went.</summary>
    public sealed class BattleGameEndData
    {
        public BattleGameEndData(c2s_info_game_gameOver end)
        {
            BDebug.Log("//?BattleGameEndData " + end, LogType.UI);
            WinCamp = end.WinCamp;
            MvpUid = end.MvpUid;
            FirstBloodUid = end.FirstBlood;
            PlayerBattleList = [.. end.UserArr.Select(user => new PlayerBattleData(user))];
        }

        public int WinCamp { get; }

        public int MvpUid { get; }

        public int FirstBloodUid { get; }

        public List<PlayerBattleData> PlayerBattleList { get; }
    }
}
