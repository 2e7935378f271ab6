using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>An order of one's own side, with the heads of those who have answered it.</summary>
public sealed partial class Panel_BattleBroadcast
{
    private const int TableId30306005 = 30306005, TableId30306006 = 30306006, TableId30306007 = 30306007, TableId30306034 = 30306034;
    private const int MostOrders = 5;
    private const int AnswerOrder = 3;

    private readonly Queue<CommunicationBroadcastData> _queCommunication = [];
    private Node _rtBoradcastCommunication = null!, _rtAnswer1 = null!, _rtAnswer2 = null!;
    private Image _imgInfo = null!, _imgHero = null!, _imgAnswerHero1 = null!, _imgAnswerHero2 = null!;
    private IButton _btnAnswer = null!;
    private float _fCommunicationTime;
    private bool _bIsCommunicationBroadcast;
    private int _nCount;

    private void FindCommunication(Node root)
    {
        _rtBoradcastCommunication = root.Find("CommunicationBroadcastTip")!;
        _rtBoradcastCommunication.Active = false;
        _imgInfo = _rtBoradcastCommunication.Find<Image>("img_info")!;
        _imgHero = _rtBoradcastCommunication.Find<Image>("Head1/img_Hero")!;
        _rtAnswer1 = _rtBoradcastCommunication.Find("Answer1")!;
        _rtAnswer2 = _rtBoradcastCommunication.Find("Answer2")!;
        _imgAnswerHero1 = _rtAnswer1.Find<Image>("img_Hero")!;
        _imgAnswerHero2 = _rtAnswer2.Find<Image>("img_Hero")!;
        _btnAnswer = root.Find<IButton>("btn_answer")!;
        _btnAnswer.onClick.AddListener(OnBtnAnswerClick);
        _btnAnswer.Node.Active = false;
    }

    private void InitAnswerButton()
    {
        if (AnalysisInTranslate.GetResourceObj(TableId30306034) is Sprite words) _btnAnswer.Get<Image>()!.Sprite = words;
    }

    private void OnBtnAnswerClick()
    {
        InputSys.instance.ReqOrderCamp(AnswerOrder);
        _btnAnswer.Node.Active = false;
    }

    private void UpdateCommunication()
    {
        if (_fCommunicationTime > 0) _fCommunicationTime -= Clock.Delta;
        else if (_queCommunication.TryDequeue(out CommunicationBroadcastData? data)) Begin(data);
        else if (_bIsCommunicationBroadcast) HideWindow();
    }

    private void Begin(CommunicationBroadcastData data)
    {
        _fCommunicationTime = MobaGameSys.instance.BattleData.TABLE_61 / 1000f;
        ShowWindow(data);
        _bIsCommunicationBroadcast = true;
        _btnAnswer.Node.Active = data.HeroEntity != InputSys.instance.MainHeroEntity;
        CObjectPool<CommunicationBroadcastData>.instance.SaveObject(data);
    }

    private void ShowWindow(CommunicationBroadcastData data)
    {
        _imgHero.Sprite = IconOf(data.HeroEntity!);
        _imgInfo.Sprite = AnalysisInTranslate.GetResourceObj(data.UInputType switch
        {
            InputType.OrderGather => TableId30306005,
            InputType.OrderAttack => TableId30306007,
            _ => TableId30306006,
        }) as Sprite;
        _imgInfo.SetNativeSize();
        _nCount = 0;
        _rtAnswer1.Active = _rtAnswer2.Active = false;
        UIWindowEffect.ShowWindow_Scale(_rtBoradcastCommunication, PopTime);
    }

    private void HideWindow()
    {
        _nCount = 0;
        _bIsCommunicationBroadcast = _rtBoradcastCommunication.Active = _btnAnswer.Node.Active = false;
    }

    private void OnCampOrder(HeroEntity hero, InputType order)
    {
        if (order == InputType.OrderAnswer)
        {
            if (_fCommunicationTime > 0) ShowAnswer(hero);
            return;
        }
        // One that is nearly over stays; its follower would come too close.
        if (_fCommunicationTime > 0 && _fCommunicationTime < MobaGameSys.instance.BattleData.TABLE_62 / 1000f) return;
        _fCommunicationTime = 0;
        CommunicationBroadcastData data = CObjectPool<CommunicationBroadcastData>.instance.GetObject();
        (data.HeroEntity, data.UInputType) = (hero, order);
        _queCommunication.Enqueue(data);
        HideBanner();
    }

    private void ShowAnswer(HeroEntity hero)
    {
        bool isFirst = _nCount++ == 0;
        (isFirst ? _imgAnswerHero1 : _imgAnswerHero2).Sprite = IconOf(hero);
        (isFirst ? _rtAnswer1 : _rtAnswer2).Active = true;
    }

    private static Sprite? IconOf(HeroEntity hero) => ChooseHeroMgr.HeroPicture(hero.TemplateId);
}
