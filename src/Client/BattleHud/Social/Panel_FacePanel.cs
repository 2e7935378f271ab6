using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The emotes of the player's hero. A tap shows one over his head to everybody.</summary>
[PanelTag(Id, "MobaBattle/Windows/Panel_FacePanel")]
public sealed class Panel_FacePanel : BasePanel
{
    private const int Id = 6;

    private readonly List<Image> imgList = [];
    private readonly List<PhizeAndVoice> dataList = [];

    public Panel_FacePanel(Node root) : base(root)
    {
        foreach (Node slot in root.Find("Panel/Grid")!.Children)
        {
            int index = imgList.Count;
            Node icon = slot.Find("icon")!;
            imgList.Add(icon.Get<Image>()!);
            icon.Get<IButton>()!.onClick.AddListener(() => OnBtnClick(index));
        }
    }

    public void HideWindow() => PanelManager.Inst.ClosePanel(Id);

    protected override void OnInit()
    {
        int hero = InputSys.instance.MainHeroEntity?.TemplateId ?? 0;
        dataList.Clear();
        HeroClientInfo? info = MobaGameSys.instance.IsLocal
            ? ChooseHeroMgr.GetHeroInfoByIDSingle(hero)
            : GameDataManager.Inst.UserData?.ChooseHeroData.GetHeroInfoByID(hero);
        dataList.AddRange(info?.phizeAndVoiceArray ?? []);
        for (int i = 0; i < imgList.Count; i++)
        {
            int picture = i < dataList.Count ? ChooseHeroMgr.GetFaceResID(dataList[i].phizID) : -1;
            imgList[i].Node.Active = picture > 0;
            if (picture > 0) imgList[i].Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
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
        imgList.Clear();
        dataList.Clear();
    }

    private void OnBtnClick(int index)
    {
        HideWindow();
        if (index >= dataList.Count)
        {
            BDebug.LogError("表情数据初始化错误!", LogType.UI);
            return;
        }
        (int face, int voice) = dataList[index];
        if (face >= 0 || voice >= 0) InputSys.instance.ReqUseFace(face, voice);
    }
}
