/*
 * Sends the player's orders to his camp and marks on the map where heroes gave theirs. A press
 * goes through Give to InputSys and lights the button's effect; the mark and the wait follow when
 * the camp's signal reaches OnCampOrder. That method locks all three buttons if the order is the
 * player's own, and a tween empties their wait images and unlocks them through _canPressOrder.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Orders to the own camp: three buttons with one wait for all, and marks where they were given.</summary>
public sealed partial class Panel_SmallMap
{
    private const int MarksOfAKind = 3;
    private const float PressEffectTime = 1, MarkTime = 2;

    private OrderButton[] _orders = [];
    private bool _canPressOrder = true;

    private sealed record OrderButton(InputType Order, Node Effect, Image Wait, Node[] Marks);

    /// <summary>
    /// The sequence matters: Give uses 0, 1 and 2 both for the request and as the index into this
    /// array.
    /// </summary>
    private void FindOrders(Node root) => _orders =
    [
        FindOrder(root, "btn_gather", "zhongyangkongzhi_xdt_01", "InputGather", InputType.OrderGather, OnBtnOrderGather),
        FindOrder(root, "btn_attack", "zhongyangkongzhi_xdt_02", "InputAttack", InputType.OrderAttack, OnBtnOrderAttack),
        FindOrder(root, "btn_retreat", "zhongyangkongzhi_xdt_03", "InputRetreat", InputType.OrderRetreat, OnBtnOrderRetreat),
    ];

    private OrderButton FindOrder(Node root, string button, string effect, string mark, InputType order, Action onUp)
    {
        Node node = root.Need(button);
        node.Need<SkillButton>().onUpClick.AddListener(onUp);
        Image wait = node.Need<Image>("image");
        wait.Fill = 0;
        // A kind has one mark for each of three places in the camp, such as InputGather1 to
        // InputGather3.
        return new OrderButton(order, node.Need(effect), wait, [.. Enumerable.Range(1, MarksOfAKind).Select(i => _map.Need($"OrderCamp/{mark}{i}"))]);
    }

    private void InitOrders(BattleScene scene)
    {
        if (scene.GetBattleCamp(Sides.Own) is { } camp) _listeners.Add(camp.SignalSet.OnCampOrderSignal, OnCampOrder);
    }

    private void OnBtnOrderGather() => Give(0);

    private void OnBtnOrderAttack() => Give(1);

    private void OnBtnOrderRetreat() => Give(2);

    private void Give(int order)
    {
        if (!_canPressOrder) return;
        InputSys.instance.ReqOrderCamp(order);
        ShowFor(_orders[order].Effect, PressEffectTime);
    }

    /// <summary>Also raised by an answer, which leaves no mark.</summary>
    private void OnCampOrder(HeroEntity hero, InputType order)
    {
        // The wait starts with the signal, not with the press, and for the main hero's answers
        // too.
        if (hero.IsMainHero)
        {
            MobaGameSys.instance.BattleData.StartOrderCampCountDown();
            _canPressOrder = false;
            RefreshOrderCountDown();
        }
        int index = BattleScene.instance.GetBattleCamp(hero.Camp)?.HeroEntities.IndexOf(hero) ?? -1;
        // The hero's place in his camp picks the mark, so teammates do not move each other's. An
        // unknown camp or hero gives -1 and ends here, as does an input that belongs to no button.
        if (index is < 0 or >= MarksOfAKind || Array.Find(_orders, it => it.Order == order) is not { } given) return;
        Place(given.Marks[index], hero.LogicPos);
        ShowFor(given.Marks[index], MarkTime);
    }

    private void RefreshOrderCountDown()
    {
        // Stops an earlier wait, which would otherwise write the same images and unlock the
        // buttons too soon.
        Tweens.Kill(this);
        float left = 1;
        ShowWait(left);
        // The fill falls evenly from 1 to 0, so at half the wait it stands at 0.5.
        Tweens.To(this, () => left, value => ShowWait(left = value), 0, MobaGameSys.instance.BattleData.ORDER_CAMP_CD)
            .SetEase(Ease.Linear).OnComplete(() => _canPressOrder = true);
    }

    private void ShowWait(float left)
    {
        foreach (OrderButton order in _orders) order.Wait.Fill = left;
    }

    /// <summary>Whatever is shown again meanwhile gets its whole time.</summary>
    private static void ShowFor(Node mark, float seconds)
    {
        // A mark shown for 2 seconds and again after 1.5 goes out at 3.5; without this the first
        // timer would hide it at 2.
        Tweens.Kill(mark);
        mark.Active = true;
        Tweens.After(seconds, () => mark.Active = false, mark);
    }
}
