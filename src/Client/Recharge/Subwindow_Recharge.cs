/*
 * Shows a card for each gift that the player has not taken and starts the taking of one. ShowGifts
 * does the drawing, both when the page opens and when the manager reports through GiftsChanged
 * that the gifts are others. Cards are kept and used again, so each redraw has to set everything
 * on them. When no gift is left, the page goes back instead of drawing.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The page of the activities with the gifts for topping up: one card for each that is left.</summary>
public sealed class Subwindow_Recharge(Node transform) : SubWindow(transform)
{
    private const string Card = "Windows/Activity/RechargeCard";
    private const int Yuan = 92200116, NotReached = 92200104, YouGet = 92200105, NotEnough = 92200107;

    /// <summary>Two word pictures each, by how many gifts are left.</summary>
    private static readonly (int Headline, int Below)[] _pictures = [default, (30807021, 30807022), (30807017, 30807019), (30807017, 30807018)];

    [TransformPath("img_Headline")] private readonly Image _headlineImage = null!;
    [TransformPath("img_Below")] private readonly Image _belowImage = null!;
    [TransformPath("fields/money")] private readonly Text _money = null!;
    [TransformPath("awards")] private readonly Node _awards = null!;

    private readonly List<Node> _cards = [];

    private static RechargeMgr rechargeMgr => Hub.rechargeMgr;

    public override void Init()
    {
        base.Init();
        Follow(rechargeMgr.GiftsChanged, ShowGifts);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        Hub.uIWidgetGolDatedMgr.Hide();
        ShowGifts();
    }

    private void ShowGifts()
    {
        // The manager builds this list anew at each read, so it is read once for the pictures and
        // the cards alike.
        List<RechargeInfo> gifts = rechargeMgr.usableList;
        if (gifts.Count == 0)
        {
            BackTrack();
            return;
        }
        (int headline, int below) = _pictures[Math.Min(gifts.Count, _pictures.Length - 1)];
        // The count is the index of the pair: 1 gift takes the second entry, and 5 gifts take the
        // last one, as 3 do. The empty entry at 0 is not reached, because a count of 0 has
        // returned above.
        ShowWords(_headlineImage, headline);
        ShowWords(_belowImage, below);
        AnalysisInTranslate.SetText(_money, Yuan, Hub.mUserInfo.Charge.ToString("N0"));
        while (_cards.Count < gifts.Count) _cards.Add(BResources.Load<Template>(Card)!.Copy(_awards));
        // Runs over the cards and not the gifts: with 3 cards and 2 gifts left, the third card is
        // switched off and kept.
        for (int i = 0; i < _cards.Count; i++)
        {
            _cards[i].Active = i < gifts.Count;
            if (_cards[i].Active) ShowGift(_cards[i], gifts[i], gifts.Count);
        }
    }

    private static void ShowWords(Image picture, int id)
    {
        picture.Node.Active = id != 0;
        if (id == 0) return;
        picture.Sprite = AnalysisInTranslate.GetResourceObj(id) as Sprite;
        // Comes after the sprite is set, because the size is taken from it.
        picture.SetNativeSize();
    }

    private static void ShowGift(Node card, RechargeInfo gift, int left)
    {
        // An item without a config gets 0 as the id of its name.
        int name = Hub.BagMgr.GetItemConfigByID(gift.awards)?.nameID ?? 0;
        card.Need<Image>("painting").Sprite = AnalysisInTranslate.GetResourceObj(gift.img) as Sprite;
        AnalysisInTranslate.SetText(card.Find<Text>("name"), name);
        AnalysisInTranslate.SetText(card.Find<Text>("introduce"), gift.introduce);
        card.Need<Text>("price/number").text = gift.price.ToString("N0");
        IButton get = card.Need<IButton>("get");
        // The colour only tells whether the gift can be had; the button can be pressed either way,
        // and Take decides what follows.
        AnalysisInTranslate.SetButtonSprite(get, gift.IsReached ? ButtonColors.Green : ButtonColors.Blue);
        // The card may have shown another gift before, so the listener is set at each redraw with
        // the gift, name and count of now.
        get.onClick.SetListener(() => Take(gift, name, left));
    }

    /// <summary>The first one is asked about, because it is the player's choice; who has paid too little is led to the store.</summary>
    private static void Take(RechargeInfo gift, int name, int left)
    {
        // The last index of _pictures is 3, so the choice counts as the first while exactly 3
        // gifts are left. Adding a pair of pictures therefore also moves this limit.
        bool isFirst = left == _pictures.Length - 1;
        if (!gift.IsReached) Popups.Ask(AnalysisInTranslate.GetTableInTranslate(isFirst ? NotReached : NotEnough), () => Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.DiamondGift));
        else if (isFirst) Popups.Ask(AnalysisInTranslate.GetTableInTranslate(YouGet) + AnalysisInTranslate.GetTableInTranslate(name), () => rechargeMgr.Confirm(gift.id));
        else rechargeMgr.Confirm(gift.id);
    }
}
