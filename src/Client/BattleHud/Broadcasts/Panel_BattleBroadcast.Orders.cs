/*
 * Orders arrive by signal in OnCampOrder and wait in _orders until UpdateCommunication, run once a
 * frame, takes one out and Begin shows it. _orderTime is the clock they share: above 0 an order is
 * running and takes answers, and setting it to 0 lets the next one in. _isOrderShown stays true
 * from the first order until the queue has run dry, which holds the kill banners back for that
 * long. FindCommunication has to run before the rest, since it finds the nodes they use.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>An order of one's own side, with the heads of those who have answered it.</summary>
public sealed partial class Panel_BattleBroadcast
{
    private const int GatherWords = 30306005, RetreatWords = 30306006, AttackWords = 30306007, AnswerWords = 30306034;
    private const int MostOrders = 5;
    private const int AnswerOrder = 3;

    private readonly Queue<CommunicationBroadcastData> _orders = [];
    private Node _orderPanel = null!, _yesMark = null!, _noMark = null!;
    private Image _infoImage = null!, _heroImage = null!, _firstAnswerHero = null!, _secondAnswerHero = null!;
    private IButton _answerButton = null!;
    /// <summary>
    /// Time left for the order on show; while it is above 0 the queue is not touched.
    /// </summary>
    private float _orderTime;
    private bool _isOrderShown;
    private int _count;

    private void FindCommunication(Node root)
    {
        _orderPanel = root.Need("CommunicationBroadcastTip");
        _orderPanel.Active = false;
        _infoImage = _orderPanel.Need<Image>("img_info");
        _heroImage = _orderPanel.Need<Image>("Head1/img_Hero");
        // Despite the names, these two are the places of the first and the second teammate to
        // answer.
        _yesMark = _orderPanel.Need("Answer1");
        _noMark = _orderPanel.Need("Answer2");
        _firstAnswerHero = _yesMark.Need<Image>("img_Hero");
        _secondAnswerHero = _noMark.Need<Image>("img_Hero");
        _answerButton = root.Need<IButton>("btn_answer");
        _answerButton.onClick.AddListener(OnBtnAnswerClick);
        _answerButton.Node.Active = false;
    }

    private void InitAnswerButton()
    {
        if (AnalysisInTranslate.GetResourceObj(AnswerWords) is Sprite words) _answerButton.Need<Image>().Sprite = words;
    }

    private void OnBtnAnswerClick()
    {
        InputSys.instance.ReqOrderCamp(AnswerOrder);
        // Hidden at once, so that an order is answered only once; Begin brings the button back.
        _answerButton.Node.Active = false;
    }

    private void UpdateCommunication()
    {
        // One step a frame: count down, or take the next order, or hide. An order that follows
        // another replaces it without the panel closing in between.
        if (_orderTime > 0) _orderTime -= Clock.Delta;
        else if (_orders.TryDequeue(out CommunicationBroadcastData? data)) Begin(data);
        else if (_isOrderShown) HideWindow();
    }

    private void Begin(CommunicationBroadcastData data)
    {
        // The table's number is divided by 1000 to match the clock: 3000 gives 3.
        _orderTime = MobaGameSys.instance.BattleData.TABLE_61 / 1000f;
        ShowWindow(data);
        _isOrderShown = true;
        // Whoever gave the order is not asked to answer it.
        _answerButton.Node.Active = data.HeroEntity is not { IsMainHero: true };
        // Given back last, because Reset drops the hero that the lines above still read.
        CObjectPool<CommunicationBroadcastData>.instance.SaveObject(data);
    }

    private void ShowWindow(CommunicationBroadcastData data)
    {
        _heroImage.Sprite = IconOf(data.HeroEntity!);
        _infoImage.Sprite = AnalysisInTranslate.GetResourceObj(data.UInputType switch
        {
            InputType.OrderGather => GatherWords,
            InputType.OrderAttack => AttackWords,
            _ => RetreatWords,
        }) as Sprite;
        _infoImage.SetNativeSize();
        _count = 0;
        _yesMark.Active = _noMark.Active = false;
        UIWindowEffect.ShowWindow_Scale(_orderPanel);
    }

    private void HideWindow()
    {
        _count = 0;
        _isOrderShown = _orderPanel.Active = _answerButton.Node.Active = false;
    }

    private void OnCampOrder(HeroEntity hero, InputType order)
    {
        if (MobaGameSys.instance.IsChaseFrame) return;
        if (order == InputType.OrderAnswer)
        {
            // An answer that comes when no order is running is dropped.
            if (_orderTime > 0) ShowAnswer(hero);
            return;
        }
        // One that is nearly over stays; its follower would come too close.
        if (_orderTime > 0 && _orderTime < MobaGameSys.instance.BattleData.TABLE_62 / 1000f) return;
        // Cuts the running order short, so that the next update takes one from the queue. With
        // TABLE_62 at 1000, an order with 0.5 left has turned the new one away above, while one
        // with 2 left ends here.
        _orderTime = 0;
        CommunicationBroadcastData data = CObjectPool<CommunicationBroadcastData>.instance.GetObject();
        (data.HeroEntity, data.UInputType) = (hero, order);
        _orders.Enqueue(data);
        // The banner gives way at once and is not shown again afterwards.
        HideBanner();
    }

    private void ShowAnswer(HeroEntity hero)
    {
        // The count before the increase decides: 0 fills the first place, 1 and above the second,
        // so a third answer would replace the second head.
        bool isFirst = _count++ == 0;
        (isFirst ? _firstAnswerHero : _secondAnswerHero).Sprite = IconOf(hero);
        (isFirst ? _yesMark : _noMark).Active = true;
    }

    private static Sprite? IconOf(HeroEntity hero) => ChooseHeroMgr.HeroPicture(hero.TemplateId);
}
