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

    private readonly Queue<CommunicationBroadcastData> m_queCommunication = [];
    private Node m_rtBoradcastCommunication = null!, m_rtAnswer1 = null!, m_rtAnswer2 = null!;
    private Image m_imgInfo = null!, m_imgHero = null!, m_imgAnswerHero1 = null!, m_imgAnswerHero2 = null!;
    private IButton m_btnAnswer = null!;
    private float m_fCommunicationTime;
    private bool m_bIsCommunicationBroadcast;
    private int m_nCount;

    private void FindCommunication(Node root)
    {
        m_rtBoradcastCommunication = root.Find("CommunicationBroadcastTip")!;
        m_rtBoradcastCommunication.Active = false;
        m_imgInfo = m_rtBoradcastCommunication.Find<Image>("img_info")!;
        m_imgHero = m_rtBoradcastCommunication.Find<Image>("Head1/img_Hero")!;
        m_rtAnswer1 = m_rtBoradcastCommunication.Find("Answer1")!;
        m_rtAnswer2 = m_rtBoradcastCommunication.Find("Answer2")!;
        m_imgAnswerHero1 = m_rtAnswer1.Find<Image>("img_Hero")!;
        m_imgAnswerHero2 = m_rtAnswer2.Find<Image>("img_Hero")!;
        m_btnAnswer = root.Find<IButton>("btn_answer")!;
        m_btnAnswer.onClick.AddListener(OnBtnAnswerClick);
        m_btnAnswer.Node.Active = false;
    }

    private void InitAnswerButton()
    {
        if (AnalysisInTranslate.GetResourceObj(TableId30306034) is Sprite words) m_btnAnswer.Get<Image>()!.Sprite = words;
    }

    private void OnBtnAnswerClick()
    {
        InputSys.instance.ReqOrderCamp(AnswerOrder);
        m_btnAnswer.Node.Active = false;
    }

    private void UpdateCommunication()
    {
        if (m_fCommunicationTime > 0) m_fCommunicationTime -= Clock.Delta;
        else if (m_queCommunication.TryDequeue(out CommunicationBroadcastData? data)) Begin(data);
        else if (m_bIsCommunicationBroadcast) HideWindow();
    }

    private void Begin(CommunicationBroadcastData data)
    {
        m_fCommunicationTime = MobaGameSys.instance.BattleData.TABLE_61 / 1000f;
        ShowWindow(data);
        m_bIsCommunicationBroadcast = true;
        m_btnAnswer.Node.Active = data.HeroEntity != InputSys.instance.MainHeroEntity;
        CObjectPool<CommunicationBroadcastData>.instance.SaveObject(data);
    }

    private void ShowWindow(CommunicationBroadcastData data)
    {
        m_imgHero.Sprite = IconOf(data.HeroEntity!);
        m_imgInfo.Sprite = AnalysisInTranslate.GetResourceObj(data.UInputType switch
        {
            InputType.OrderGather => TableId30306005,
            InputType.OrderAttack => TableId30306007,
            _ => TableId30306006,
        }) as Sprite;
        m_imgInfo.SetNativeSize();
        m_nCount = 0;
        m_rtAnswer1.Active = m_rtAnswer2.Active = false;
        UIWindowEffect.ShowWindow_Scale(m_rtBoradcastCommunication, PopTime);
    }

    private void HideWindow()
    {
        m_nCount = 0;
        m_bIsCommunicationBroadcast = m_rtBoradcastCommunication.Active = m_btnAnswer.Node.Active = false;
    }

    private void OnCampOrder(HeroEntity hero, InputType order)
    {
        if (order == InputType.OrderAnswer)
        {
            if (m_fCommunicationTime > 0) ShowAnswer(hero);
            return;
        }
        // One that is nearly over stays; its follower would come too close.
        if (m_fCommunicationTime > 0 && m_fCommunicationTime < MobaGameSys.instance.BattleData.TABLE_62 / 1000f) return;
        m_fCommunicationTime = 0;
        CommunicationBroadcastData data = CObjectPool<CommunicationBroadcastData>.instance.GetObject();
        (data.HeroEntity, data.UInputType) = (hero, order);
        m_queCommunication.Enqueue(data);
        HideBanner();
    }

    private void ShowAnswer(HeroEntity hero)
    {
        bool isFirst = m_nCount++ == 0;
        (isFirst ? m_imgAnswerHero1 : m_imgAnswerHero2).Sprite = IconOf(hero);
        (isFirst ? m_rtAnswer1 : m_rtAnswer2).Active = true;
    }

    private static Sprite? IconOf(HeroEntity hero) => ChooseHeroMgr.HeroPicture(hero.TemplateId);
}
