/*
 * Supplies a made-up profile for the entry message and empty replies to the two requests that a
 * profile sends.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

public sealed class SampleProfile : ISamplePlayer
{
    public void Fill(s2c_connector_main_enter entry)
    {
        roleInfo role = entry.Role;
        // What is worn has to be among the unlocked ids added below.
        role.HeadInfo = new roleInfo.Types.IheadInfo { HeadId = 1, FrameId = 2, ShowId = 1 };
        role.HeadIdArr.Add([1, 2, 3]);
        role.FrameIdArr.Add([1, 2]);
        role.ShowIdArr.Add([1, 2]);
        // MapMain holds 98 wins and 71 losses, 169 games, which the profile page shows as 57.99%.
        role.WinInfo = new roleInfo.Types.IroleWinInfo { MaxScore = 1640, Mvp = 27, Kill2 = 63, Kill3 = 9, MapMain = { 98, 71 }, MapPk = { 21, 12 }, MapLuan = { 17 }, Boss = { 4, 512 } };
    }

    /// <summary>
    /// Any other route gives null.
    /// </summary>
    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.role.changeHeadInfo" => new s2c_info_role_changeHeadInfo(),
        "info.role.changeNickname" => new s2c_info_role_changeNickname(),
        _ => null,
    };
}
