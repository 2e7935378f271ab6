/*
 * Sends what the player does about friends to the server. Searching and asking wait for a reply
 * and check its code. Agreeing and deleting leave the lists alone until a push confirms them,
 * whereas refusing takes the request out at once.
 */
using CsMsg;
using Valley.Engine;

namespace Valley.Client;

public sealed partial class FriendMgr
{
    /// <param name="code">As the player has typed it, without "#".</param>
    public void ReqSearchFriend(string code)
    {
        string query = "#" + code;
        // Upper case serves the comparison alone, which lets "#f12" match an own code "#F12"; the
        // query goes out as typed.
        if (query.ToUpperInvariant() == Hub.mUserInfo.UidCode)
        {
            Popups.Toast(FriendConst.OwnCode);
            return;
        }
        Gateway.Request<s2c_info_friend_searchFriend>(new c2s_info_friend_searchFriend { UidCode = query }, reply =>
        {
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) PlayerFound.Dispatch(reply);
        });
    }

    /// <summary>
    /// The origin is cast by its number, so EFriendFrom must keep the same numbers as the
    /// protocol's enum. With isShowTip false the caller tells the player itself, as when many are
    /// asked at once.
    /// </summary>
    public void ReqAddFriend(int uid, EFriendFrom from, bool isShowTip) => Gateway.Request<s2c_info_friend_askFriend>(
        new c2s_info_friend_askFriend { Uid = uid, FromT = (friendInfo.Types.E_friendFromT)from }, reply =>
        {
            if (ErrCodeMgr.CodeIsTrue(reply.Code) && isShowTip) Popups.Toast(FriendConst.RequestSent, InterfaceSound.Notice);
        });

    /// <summary>The friend comes with a push.</summary>
    public void ReqAgreeFriend(int uid) => Gateway.Request<s2c_info_friend_agreeFriend>(
        new c2s_info_friend_agreeFriend { Uid = uid }, reply => ErrCodeMgr.CodeIsTrue(reply.Code));

    public void ReqRefuseFriend(int uid)
    {
        // No reply is awaited, so the request is removed here and the listeners are told directly.
        Gateway.Send(new c2s_info_friend_refuseFriend { Uid = uid });
        _friendRequests.Remove(uid);
        RequestsChanged.Dispatch();
    }

    public void ReqDeleteFriend(int uid) => Gateway.Send(new c2s_info_friend_delFriend { Uid = uid });

    public void ReqGetUserInfoShow(int uid, Action<UserInfoShowClient> show) => Gateway.Request<s2c_info_main_getUserInfoShow>(
        new c2s_info_main_getUserInfoShow { Uid = uid }, reply => show(new UserInfoShowClient(reply)));

    /// <summary>The menu of what can be done with a player, next to his picture.</summary>
    public void OpenFriendOption(int uid, Node target, EOptionType options) =>
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.FriendOption)?.Show(new FriendOptionInfo(uid, target, options, EFriendFrom.None));
}
