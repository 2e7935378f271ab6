using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.Client.UIWidget_BattleOver;

namespace Valley.Client;

/// <summary>One player of the result: his hero on a stand, his name and his medals.</summary>
internal sealed class ResultRow(Node root)
{
    private readonly RawImage hero = root.Find<RawImage>("hero")!;
    private readonly Node stand = root.Find("stand")!;
    private readonly Node rays = root.Find("rays")!;
    private readonly Node winMvp = root.Find("winMvp")!;
    private readonly Text nameTex = root.Find<Text>("nameTex")!;
    private readonly Node merits = root.Find("merits")!;
    private readonly IButton addFriendsBtn = root.Find<IButton>("addFriendsBtn")!;

    public Node Root => root;

    public RawImage Hero => hero;

    /// <summary>The stand is as wide as its hero is large.</summary>
    public float Scale
    {
        get => hero.Node.LocalScale.X;
        set
        {
            hero.Node.LocalScale = new Vector3(value, value, 1);
            stand.LocalScale = new Vector3(value, 1, 1);
        }
    }

    public void Show(PlayerInfo player, bool isOwnSide, bool isMvp, List<EIconType> honours)
    {
        stand.Find<Image>("side")!.Sprite = BResources.Load<Sprite>(isOwnSide ? "Skin/stand-own" : "Skin/stand-other");
        rays.Active = winMvp.Active = isMvp;
        stand.Find("best")!.Active = isMvp;
        nameTex.text = Markup.Escape(player.Nickname);
        for (int i = 0; i < merits.Children.Count; i++) merits.Children[i].Active = honours.Contains((EIconType)i);
    }

    public void ShowHero(Texture picture, Area part)
    {
        (hero.Texture, hero.Crop, hero.Color) = (picture, part, Color.White);
    }

    /// <param name="ask">Nothing for friends and for the player himself.</param>
    public void OfferFriendship(Action? ask)
    {
        addFriendsBtn.Node.Active = ask is not null;
        addFriendsBtn.onClick.SetListener(ask);
    }
}
