/*
 * Shows two radars with the same values, a ring whose angle follows a slider, and a node that a
 * button switches on again. Init attaches the listeners and sets the first values; ShowNext then
 * takes the next row of _heroes and lets each axis grow through Show.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Radars, a ring that fills, outlined letters, and what appears a moment later.</summary>
[GalleryPage(60, "Charts", "Samples/Gallery/Charts")]
public sealed class ChartsPage(Node transform) : GalleryPage(transform)
{
    private static readonly float[][] _heroes = [[9, 4, 3, 5, 6], [4, 9, 8, 6, 3], [7, 5, 2, 9, 8]];

    private int _shown;

    [TransformPath("radar")] private readonly RadarChart _radar = null!;
    [TransformPath("radar")] private readonly IButton _next = null!;
    [TransformPath("round")] private readonly RadarChart _round = null!;
    [TransformPath("ring")] private readonly CustomRadial360 _ring = null!;
    [TransformPath("ring/angle")] private readonly Text _angle = null!;
    [TransformPath("turn")] private readonly Slider _turn = null!;
    [TransformPath("late")] private readonly Node _late = null!;
    [TransformPath("again")] private readonly IButton _again = null!;

    public override void Init()
    {
        base.Init();
        _next.onClick.AddListener(ShowNext);
        _turn.ValueChanged.AddListener(value =>
        {
            _ring.Angle = value;
            _angle.text = $"{value:0}°";
        });
        // Set only after the listener is attached, so that this first value can reach the ring and
        // its label too.
        _turn.Value = 250;
        // The tuple assigns from left to right, so a node that is already active goes off and on
        // again.
        _again.onClick.AddListener(() => (_late.Active, _late.Active) = (false, true));
        ShowNext();
    }

    private void ShowNext()
    {
        // The counter keeps growing and the remainder wraps it: with three rows the calls take 0,
        // 1, 2 and 0 again.
        float[] values = _heroes[_shown++ % _heroes.Length];
        for (int i = 0; i < values.Length; i++)
        {
            // The closures need a copy, because a for loop has one i for all its turns and they
            // would later read 5.
            int axis = i;
            // Each axis has its own running value, which the setter writes and the getter reads
            // back.
            float now = 0;
            Tweens.To(_radar, () => now, value => Show(axis, now = value), values[i], 1);
        }
    }

    private void Show(int axis, float value)
    {
        _radar.UpdateData(0, value, axis);
        _round.UpdateData(0, value, axis);
    }
}
