/*
 * Fills one row of the battle result, on a node that the caller has copied from a template.
 * ShowRow combines the calls: Show for name, counts and medals, ShowPet or HidePet, ShowHero with
 * the shared picture and the part cut for this hero, then OfferFriendship. Rows are used again for
 * later battles, so what one battle switches on, the next must be able to switch off.
 */
using System.Globalization;
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.Client.UIWidget_BattleOver;

namespace Valley.Client;

/// <summary>One player of the result: his hero on a stand, his name and his medals.</summary>
internal sealed class ResultRow(Node root)
{
    /// <summary>Tells what the first medal stands for; the texts of the others follow.</summary>
    private const int FirstHonour = 91700211;

    private const float PetAside = 234;

    private readonly RawImage _hero = root.Need<RawImage>("hero");
    private readonly Node _stand = root.Need("stand");
    private readonly Node _pet = root.Need("pet");
    private readonly Node _rays = root.Need("rays");
    private readonly Node _mvpOfWinners = root.Need("winMvp");
    private readonly Text _nameText = root.Need<Text>("nameTex");
    private readonly Node _merits = root.Need("merits");
    private readonly IButton _addFriendsButton = root.Need<IButton>("addFriendsBtn");

    public Node Root => root;

    public RawImage Hero => _hero;

    /// <summary>The stand is as wide as its hero is large.</summary>
    public float Scale
    {
        // X stands for the whole scale, because the setter gives the hero the same X and Y.
        // GrowOwnSide reads it as the start of its tween.
        get => _hero.Node.LocalScale.X;
        set
        {
            _hero.Node.LocalScale = new Vector3(value, value, 1);
            _stand.LocalScale = new Vector3(value, 1, 1);
        }
    }

    public void Show(PlayerBattleData deeds, bool isOwnSide, bool isMvp, List<EIconType> honours)
    {
        _stand.Need<Image>("side").Sprite = StandOf(isOwnSide);
        _rays.Active = _mvpOfWinners.Active = isMvp;
        _stand.Need("best").Active = isMvp;
        // Without escaping, markup signs in a nickname would be read as formatting.
        _nameText.text = Markup.Escape(deeds.PlayerInfoData.Nickname);
        root.Need<Text>("deeds/kills").text = deeds.KillCount.ToString(CultureInfo.InvariantCulture);
        root.Need<Text>("deeds/deaths").text = deeds.DieCount.ToString(CultureInfo.InvariantCulture);
        // The place of a child decides its medal: child 0 is FirstBlood, child 8 MostKill. The
        // children must therefore keep the order of EIconType.
        for (int i = 0; i < _merits.Children.Count; i++) ShowMerit(_merits.Children[i], (EIconType)i, honours);
    }

    public void ShowPet(PlayerInfo player, bool isOwnSide)
    {
        // Without a chosen skin the first one listed for the pet is taken, or 0 if the list is
        // empty.
        int skin = player.PetSkinId != 0 ? player.PetSkinId : PetSelectUiMgr.GetHeroInfoDic(player.PetId).FirstOrDefault();
        Image figure = _pet.Need<Image>("figure");
        // He stands at the outer side and looks at his hero.
        figure.Node.LocalScale = new Vector3(isOwnSide ? 1 : -1, 1, 1);
        _pet.Rect!.AnchoredPosition = _pet.Rect.AnchoredPosition with { X = isOwnSide ? -PetAside : PetAside };
        figure.Sprite = BResources.Load<Sprite>(PetSelectUiMgr.FigureOf(skin));
        _pet.Need<Image>("side").Sprite = StandOf(isOwnSide);
        // A skin without a picture hides the whole pet, so that no empty stand is left.
        _pet.Active = figure.Sprite is not null;
    }

    public void HidePet() => _pet.Active = false;

    /// <summary>
    /// White also takes back the fading that GrowOwnSide leaves on the mates' pictures.
    /// </summary>
    public void ShowHero(Texture picture, Area part)
    {
        (_hero.Texture, _hero.Crop, _hero.Color) = (picture, part, Color.White);
    }

    /// <param name="ask">Nothing for friends and for the player himself.</param>
    public void OfferFriendship(Action? ask)
    {
        _addFriendsButton.Node.Active = ask is not null;
        // The button goes at the click, so each offer is asked at most once.
        _addFriendsButton.onClick.SetListener(() =>
        {
            _addFriendsButton.Node.Active = false;
            ask?.Invoke();
        });
    }

    private static Sprite? StandOf(bool isOwnSide) => BResources.Load<Sprite>(isOwnSide ? "Skin/stand-own" : "Skin/stand-other");

    private static void ShowMerit(Node medal, EIconType honour, List<EIconType> honours)
    {
        medal.Active = honours.Contains(honour);
        // The text number follows from the enum value: GodLike, which is 3, shows 91700214.
        medal.Need<IButton>().onClick.SetListener(() => Popups.Toast(FirstHonour + (int)honour, InterfaceSound.Notice));
    }
}
