/*
 * Offers the emotes of the main hero as a grid of icons and sends the chosen one as a request. The
 * constructor ties a click to each slot's index, and OnInit fills _dataList and the pictures for
 * the same indices. OnBtnClick then closes the panel and looks the emote up by that index.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The emotes of the player's hero. A tap shows one over his head to everybody.</summary>
[PanelTag(PanelId.Emotes, "MobaBattle/Windows/Panel_FacePanel")]
public sealed class Panel_FacePanel : BasePanel
{
    private readonly List<Image> _images = [];
    private readonly List<PhizeAndVoice> _dataList = [];

    public Panel_FacePanel(Node root) : base(root)
    {
        foreach (Node slot in root.Need("Panel/Grid").Children)
        {
            // The count before adding is this slot's index; a local of its own lets each click
            // handler keep its number.
            int index = _images.Count;
            Node icon = slot.Need("icon");
            _images.Add(icon.Need<Image>());
            icon.Need<IButton>().onClick.AddListener(() => OnBtnClick(index));
        }
    }

    public void HideWindow() => PanelManager.Inst.ClosePanel(PanelId.Emotes);

    protected override void OnInit()
    {
        // Without a main hero the lookup is made with 0; if no info is found, the list stays empty
        // and the icons are hidden.
        int hero = InputSys.instance.MainHeroEntity?.TemplateId ?? 0;
        _dataList.Clear();
        HeroClientInfo? info = MobaGameSys.instance.IsLocal
            ? ChooseHeroMgr.GetHeroInfoByIDSingle(hero)
            : GameDataManager.Inst.UserData?.ChooseHeroData.GetHeroInfoByID(hero);
        _dataList.AddRange(info?.phizeAndVoiceArray ?? []);
        for (int i = 0; i < _images.Count; i++)
        {
            // Slots past the last emote get -1 and are hidden, as are those whose picture number
            // is not above 0.
            int picture = i < _dataList.Count ? ChooseHeroMgr.GetFaceResID(_dataList[i].phizID) : -1;
            _images[i].Node.Active = picture > 0;
            if (picture > 0) _images[i].Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
        }
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _images.Clear();
        _dataList.Clear();
    }

    private void OnBtnClick(int index)
    {
        HideWindow();
        if (index >= _dataList.Count)
        {
            BDebug.LogError("表情数据初始化错误!", LogType.UI);
            return;
        }
        (int face, int voice) = _dataList[index];
        // One of the two is enough: (3, -1) is sent, (-1, -1) is not.
        if (face >= 0 || voice >= 0) InputSys.instance.ReqUseFace(face, voice);
    }
}
