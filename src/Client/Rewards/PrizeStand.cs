using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Below each prize: a stand, and on it the open chest out of which the prize jumps. Without a chest it stands there itself.</summary>
public sealed class PrizeStand
{
    private const float StepBackSeconds = 0.35f, FlightSeconds = 0.5f, SmallestPrize = 0.15f;

    /// <summary>While it opens, the chest stands larger in the middle; then it makes room.</summary>
    private const float SizeBehind = 0.52f, PlaceBehind = -280;

    private const float SizeWithoutChest = 0.75f, PlaceWithoutChest = -4, PrizeWithoutChest = 1.3f;

    /// <summary>How the chest ducks when something leaves it.</summary>
    private static readonly Vector3 _ducked = new(1.14f, 0.84f, 1);

    private static readonly Vector2 _mouth = new(0, -500);

    /// <summary>The way from above the chest onto the stand, and for the words the way below it.</summary>
    private static readonly Vector2 _down = new(0, -204), _below = new(0, -404);

    private readonly Node _node;
    private readonly Image _chest;

    private float _back = 1;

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

    /// <param name="place">Where it comes to rest above a chest.</param>
    /// <param name="words">What is told of it, below it.</param>
    public void Throw(Node prize, Vector2 place, Node words)
    {
        _node.Active = true;
        Tweens.Kill(this);
        Tweens.Kill(prize);
        bool hasChest = _chest.Node.Active = _chest.Sprite is not null;
        words.Rect!.AnchoredPosition = hasChest ? Vector2.Zero : _below;
        prize.LocalScale = new Vector3(SmallestPrize);
        if (!hasChest)
        {
            Stand(PlaceWithoutChest, SizeWithoutChest);
            prize.Rect!.AnchoredPosition = place + _down;
            prize.ScaleTo(PrizeWithoutChest, FlightSeconds).SetEase(Ease.OutBack);
            return;
        }
        Tweens.To(this, () => _back, StepBack, 1, StepBackSeconds).SetEase(Ease.OutCubic);
        Tweens.Kill(_chest.Node);
        _chest.Node.LocalScale = _ducked;
        _chest.Node.ScaleTo(1, FlightSeconds).SetEase(Ease.OutBack);
        prize.Rect!.AnchoredPosition = place + _mouth;
        Tweens.To(prize, () => prize.Rect.AnchoredPosition, at => prize.Rect.AnchoredPosition = at, place, FlightSeconds).SetEase(Ease.OutBack);
        prize.ScaleTo(1, FlightSeconds).SetEase(Ease.OutBack);
    }

    private void StepBack(float share)
    {
        _back = share;
        Stand(PlaceBehind * share, 1 + (SizeBehind - 1) * share);
    }

    private void Stand(float height, float size)
    {
        _node.Rect!.AnchoredPosition = new Vector2(0, height);
        _node.LocalScale = new Vector3(size, size, 1);
    }
}
