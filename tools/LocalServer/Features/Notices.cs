/*
 * Chooses a poster, redeems gift codes and hands panel commands to the console. The poster is the
 * first row in table order whose activity is worth a visit for this player. A gift code works once
 * for each account, which CodesUsed records.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.s2c_info_main_getActivityPic.Types;

namespace Valley.Servers;

/// <summary>Pictures that greet a player, gift codes, and the commands of the developers' panel.</summary>
internal sealed class Notices(World world) : Feature(world)
{
    private const int OpensActivity = 1;

    /// <summary>One poster at a time: whoever comes wants to play. Who has never played sees none.</summary>
    public s2c_info_main_getActivityPic ListPictures(Player player, c2s_info_main_getActivityPic request) => new()
    {
        List =
        {
            Tables.All<Activitypicture>().Where(row => player.Account.Battles.Count > 0 && World.Activities.IsWorthAVisit(player, row.Activity)).Take(1).Select(row => new IactivityPic
            {
                Id = row.Id, PicUrl = row.Picture, UiPanel = new IactivityPicUiPanel { Type = OpensActivity, UiId = World.Activities.IdNow(player, row.Activity).ToString() },
            }),
        },
    };

    public void RunCommand(Player player, c2s_info_main_gmCommit request) => World.Console.Run(player, request.Gm);

    public s2c_info_role_useGiftCode UseCode(Player player, c2s_info_role_useGiftCode request)
    {
        // Input such as " abc1 " becomes "ABC1", so the table has to hold its codes in capitals.
        // The same form goes into CodesUsed, and other spelling does not make a code new.
        string code = request.CodeStr.Trim().ToUpperInvariant();
        Giftcode gift = Tables.All<Giftcode>().FirstOrDefault(row => row.Code == code) ?? throw new Refusal(Code.UnknownGiftCode);
        Refusal.If(player.Account.CodesUsed.Contains(code), Code.GiftCodeUsed);
        player.Account.CodesUsed.Add(code);
        s2c_info_role_useGiftCode reply = new() { Items = { Bundle.Of(gift.Goods, gift.GoodsNum) } };
        // Gives out exactly what the reply lists, so the client shows what the player received.
        foreach (Ibag item in reply.Items) World.Belongings.Give(player, item.Id, item.Num);
        return reply;
    }
}
