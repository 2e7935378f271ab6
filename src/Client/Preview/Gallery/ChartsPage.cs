/*
 * Draws the values of sample heroes on two radars and lets a slider fill a ring. Each click on the
 * first radar moves on to the next hero, and ShowNext lets every axis grow from zero through its
 * own tween, which feeds both charts by way of Show.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>Radars, a ring that fills, outlined letters, and what appears a moment later.</summary>
[GalleryPage(60, "Charts", "Samples/Gallery/Charts")]
public sealed class ChartsPage(Node transform) : GalleryPage(transform)
{
    private static readonly float[][] heroes = [[9, 4, 3, 5, 6], [4, 9, 8, 6, 3], [7, 5, 2, 9, 8]];

    private int shown;

    [TransformPath("radar")] private readonly RadarChart radar = null!;
    [TransformPath("radar")] private readonly IButton next = null!;
    [TransformPath("round")] private readonly RadarChart round = null!;
    [TransformPath("ring")] private readonly CustomRadial360 ring = null!;
    [TransformPath("ring/angle")] private readonly Text angle = null!;
    [TransformPath("turn")] private readonly Slider turn = null!;
    [TransformPath("late")] private readonly Node late = null!;
    [TransformPath("again")] private readonly IButton again = null!;

    public override void Init()
    {
        base.Init();
        next.onClick.AddListener(ShowNext);
        turn.ValueChanged.AddListener(value =>
        {
            ring.Angle = value;
            angle.text = $"{value:0}°";
        });
        // Set once the listener is in place, so that the change can reach the ring and its label.
        turn.Value = 250;
        // The tuple assigns from left to right: off, then on. Switching on alone would change
        // nothing on a node that is already active.
        again.onClick.AddListener(() => (late.Active, late.Active) = (false, true));
        ShowNext();
    }

    private void ShowNext()
    {
        // Init shows row 0, the clicks then rows 1, 2 and 0 again.
        float[] values = heroes[shown++ % heroes.Length];
        for (int i = 0; i < values.Length; i++)
        {
            // The loop variable is shared by all lambdas of the loop, so each tween needs its own
            // copy of the axis.
            int axis = i;
            float now = 0;
            Tweens.To(radar, () => now, value => Show(axis, now = value), values[i], 1);
        }
    }

    private void Show(int axis, float value)
    {
        radar.UpdateData(0, value, axis);
        round.UpdateData(0, value, axis);
    }
}
