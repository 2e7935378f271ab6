using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Tells the player that it is his line, and not his machine, that keeps the battle waiting. It comes late and goes late, so that
/// it doesn't flicker.
/// </summary>
public sealed class LineSign : Behaviour
{
    /// <summary>Milliseconds.</summary>
    private const int BadFrom = 150, GoodBelow = 100, Steps = 10;

    private const float SecondsBetweenLooks = 1;
    private const int LooksToCome = 2, LooksToGo = 4;

    private Node _sign = null!;
    private Text _delay = null!;
    private float _sinceLook;
    private int _looks;

    protected override void OnCreated()
    {
        _sign = Node.Need("sign");
        _delay = _sign.Need<Text>("delay");
    }

    protected override void OnUpdate()
    {
        if ((_sinceLook += Clock.RealDelta) < SecondsBetweenLooks) return;
        _sinceLook = 0;
        int delay = MobaGameSys.instance.Delay;
        bool isShown = _sign.Active, isOtherwise = isShown ? delay < GoodBelow : delay >= BadFrom;
        _looks = isOtherwise ? _looks + 1 : 0;
        if (_looks >= (isShown ? LooksToGo : LooksToCome)) (_sign.Active, _looks) = (!isShown, 0);
        if (_sign.Active) _delay.text = $"{delay / Steps * Steps} ms";
    }
}
