using CsMsg;

namespace Valley.Servers;

/// <summary>Pictures that greet a player, gift codes, and the commands of the developers' panel.</summary>
internal sealed class Notices(World world) : Feature(world)
{
    private readonly s2c_info_main_getActivityPic _pictures = ServerData.Read<s2c_info_main_getActivityPic>("pictures");
    private readonly GiftCodes _gifts = ServerData.Read<GiftCodes>("codes");

    public s2c_info_main_getActivityPic ListPictures(Player player, c2s_info_main_getActivityPic request)
    {
        const int OpensActivity = 1;
        s2c_info_main_getActivityPic now = _pictures.Clone();
        foreach (var panel in now.List.Select(picture => picture.UiPanel).Where(panel => panel.Type == OpensActivity))
            panel.UiId = World.Activities.IdNow(int.Parse(panel.UiId)).ToString();
        return now;
    }

    public void RunCommand(Player player, c2s_info_main_gmCommit request) => World.Console.Run(player, request.Gm);

    public s2c_info_role_useGiftCode UseCode(Player player, c2s_info_role_useGiftCode request)
    {
        string code = request.CodeStr.Trim().ToUpperInvariant();
        Refusal.If(!_gifts.Codes.TryGetValue(code, out s2c_info_role_useGiftCode? gift), Code.UnknownGiftCode);
        Refusal.If(player.Account.CodesUsed.Contains(code), Code.GiftCodeUsed);
        player.Account.CodesUsed.Add(code);
        foreach (Ibag item in gift!.Items) World.Belongings.Give(player, item.Id, item.Num);
        return gift;
    }
}
