using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>Who the made-up player is.</summary>
public sealed class SamplePlayer : ISamplePlayer
{
    public const int Uid = 1001, Trophies = 1_512;

    /// <summary>What his server's clock always shows when he comes: his pages look the same on every day.</summary>
    public static int Now { get; } = (int)new DateTimeOffset(2026, 6, 12, 15, 20, 10, TimeSpan.Zero).ToUnixTimeSeconds();

    public void Fill(s2c_connector_main_enter entry)
    {
        roleInfo role = entry.Role;
        (role.Uid, role.Nickname, role.UidCode, role.Gold, role.Diamond, role.Score, role.MaxScore) =
            (Uid, "星落之刃Zoë", "#K7M2QX9", 128_450, 3_260, Trophies, 1_640);
        role.Guide = 0b111111;
    }

    public IMessage? Answer(string route, byte[] request) => route == "connector.main.getTime"
        ? new s2c_connector_main_getTime { Time = Now }
        : null;
}
