using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Beside each prize stands the open chest out of which it jumps. Without a chest the prize has the stand to itself.</summary>
public sealed class PrizeStand
{
    private const float StepBackSeconds = 0.35f, FlightSeconds = 0.5f, SmallestPrize = 0.15f;

    /// <summary>While it opens, the chest stands larger in the middle; then it makes room.</summary>
    private const float SizeAside = 0.8f;

    private const float SizeWithoutChest = 0.75f, PrizeSize = 1.65f, PrizeWithoutChest = 1.3f;

    /// <summary>Where every page would show its prize by itself.</summary>
    private const float Usual = 262;

    /// <summary>How the chest ducks when something leaves it.</summary>
    private static readonly Vector3 _ducked = new(1.14f, 0.84f, 1);

    private static readonly Vector2 _chestAside = new(-400, -70), _chestAlone = new(0, 66);

    /// <summary>From the usual place: beside the chest, into its mouth, and onto the stand.</summary>
    private static readonly Vector2 _beside = new(360, -104), _mouth = new(-400, -230), _down = new(0, -134);

    private static readonly Vector2 _wordsBeside = new(360, -186), _wordsBelow = new(0, -350);

    private readonly Node _node;
    private readonly Image _chest;

    private float _back = 1;

    /// <summary>The middle of the prize that is shown, from that of the screen.</summary>
    public Vector2 Prize { get; private set; }

    public PrizeStand(Node node)
    {
        _node = node;
        _chest = node.Need<Image>("img_Chest");
        Leave();
    }

    /// <summary>A chest has opened: what comes next lies in it.</summary>
    public void Take(Sprite? open)
    {
        _chest.Sprite = open;
        StepBack(0);
    }

    /// <summary>What comes next has nothing to do with the chest before it.</summary>
    public void Clear() => _chest.Sprite = null;

    public void Leave() => _node.Active = false;

    /// <param name="place">Its usual place on its page.</param>
    /// <param name="words">What is told of it, below it.</param>
    public void Throw(Node prize, Vector2 place, Node words)
    {
        _node.Active = true;
        Tweens.Kill(this);
        Tweens.Kill(prize);
        bool hasChest = _chest.Node.Active = _chest.Sprite is not null;
        words.Rect!.AnchoredPosition = hasChest ? _wordsBeside : _wordsBelow;
        prize.LocalScale = new Vector3(SmallestPrize);
        Vector2 way = hasChest ? _beside : _down, rest = place + way;
        Prize = new Vector2(0, Usual) + way;
        if (!hasChest)
        {
            Stand(_chestAlone, SizeWithoutChest);
            prize.Rect!.AnchoredPosition = rest;
            prize.ScaleTo(PrizeWithoutChest, FlightSeconds).SetEase(Ease.OutBack);
            return;
        }
        Tweens.To(this, () => _back, StepBack, 1, StepBackSeconds).SetEase(Ease.OutCubic);
        Tweens.Kill(_chest.Node);
        _chest.Node.LocalScale = _ducked;
        _chest.Node.ScaleTo(1, FlightSeconds).SetEase(Ease.OutBack);
        prize.Rect!.AnchoredPosition = place + _mouth;
        Tweens.To(prize, () => prize.Rect.AnchoredPosition, at => prize.Rect.AnchoredPosition = at, rest, FlightSeconds).SetEase(Ease.OutBack);
        prize.ScaleTo(PrizeSize, FlightSeconds).SetEase(Ease.OutBack);
    }

    private void StepBack(float share)
    {
        _back = share;
        Stand(_chestAside * share, 1 + (SizeAside - 1) * share);
    }

    private void Stand(Vector2 place, float size)
    {
        _node.Rect!.AnchoredPosition = place;
        _node.LocalScale = new Vector3(size, size, 1);
    }
}
