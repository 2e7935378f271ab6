/*
 * Answers setting requests for the sample player: the friend switch is remembered between calls, a
 * gift code gives the same two items whatever it says, and other routes get null.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>What the made-up player has set.</summary>
public sealed class SampleSettings : ISamplePlayer
{
    /// <summary>
    /// 1 accepts requests, 0 refuses; 1 - value flips it.
    /// </summary>
    private int _friendAskOk = 1;

    public void Fill(s2c_connector_main_enter entry) => entry.Role.FriendAskOk = _friendAskOk;

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.role.changeFriendAskOk" => new s2c_info_role_changeFriendAskOk { FriendAskOk = _friendAskOk = 1 - _friendAskOk },
        "info.role.useGiftCode" => new s2c_info_role_useGiftCode { Items = { new Ibag { Id = 30200108, Num = 100 }, new Ibag { Id = 1200002, Num = 1 } } },
        _ => null,
    };
}
