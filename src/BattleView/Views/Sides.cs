using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Blue is one's own side, red the other, whatever the camps are called.</summary>
public static class Sides
{
    /// <summary>The camp of the player at this machine.</summary>
    public static ECamp Own
    {
        get
        {
            MobaGameSys battle = MobaGameSys.instance;
            foreach (PlayerInfo player in battle.AllPlayerInfos)
                if (player.Uid == battle.UserId) return (ECamp)player.Camp;
            return ECamp.EBlue;
        }
    }

    public static bool IsOwn(ECamp camp) => camp == Own;

    public static Color ColorOf(ECamp camp) => camp switch
    {
        ECamp.EBlue or ECamp.ERed => IsOwn(camp) ? SideColors.Blue : SideColors.Red,
        _ => SideColors.Neutral,
    };

    /// <summary>Colours all parts of a model that tell whose it is.</summary>
    public static void Paint(Node model, ECamp camp)
    {
        Color color = ColorOf(camp);
        foreach (ModelRenderer renderer in model.GetAll<ModelRenderer>(includeInactive: true)) renderer.SideColor = color;
    }
}
