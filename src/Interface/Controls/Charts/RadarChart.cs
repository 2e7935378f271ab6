/*
 * Draws rings, axes and one outline for each shown series, and puts a label at the end of each
 * axis. Drawing also stores the points in dataPosList, where FindData looks for the one under a
 * touch; the index it returns is that of an axis, and Describe turns it into the words of the
 * tooltip. Each update compares the settings with kept copies and, on a change, rebuilds the
 * labels and asks for a new drawing.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Shows each value on an axis of its own, from the middle outwards; the first axis points up.</summary>
public sealed class RadarChart : BaseChart
{
    private const float LabelSize = 22, LabelGap = 10;

    private RadarInfo? _checkRadarInfo;
    /// <summary>
    /// The record compares its lists by reference, so an indicator changed, added or removed in
    /// place shows only in this hash.
    /// </summary>
    private int _checkLabels;
    /// <summary>
    /// Set by DrawChart before anything else is drawn; DrawRing and DrawSeries rely on it.
    /// </summary>
    private Vector3 _center;

    public RadarInfo radarInfo { get; set; } = new();

    /// <summary>The points of each series as they are drawn.</summary>
    public List<List<Vector3>> dataPosList { get; } = [];

    /// <summary>What is asked for, else as much as leaves room for the words around it.</summary>
    public float radarRadius => radarInfo.radius > 0
        ? radarInfo.radius
        : Math.Min(Rect.Width - radarInfo.left - radarInfo.right, Rect.Height - radarInfo.top - radarInfo.bottom) / 3;

    private int Axes => radarInfo.indicatorList.Count;

    protected override void OnCreated()
    {
        base.OnCreated();
        BuildLabels();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_checkRadarInfo == radarInfo && _checkLabels == HashOfLabels()) return;
        BuildLabels();
        RefreshChart();
    }

    /// <summary>The end of an axis, measured from the lower left corner.</summary>
    public Vector3 GetIndicatorPosition(int index) => Tip(index, radarRadius) + CenterIn(Rect.Size);

    protected override void DrawChart(MeshBuilder mesh, Vector3 corner, Vector2 size)
    {
        // Cleared even when there are no axes, so that no touch finds a point of an earlier
        // drawing.
        dataPosList.Clear();
        if (Axes == 0) return;
        _center = corner + CenterIn(size);
        // A radius of 100 with 5 rings gives bands from 0 to 20, 20 to 40 and so on.
        float ring = radarRadius / radarInfo.splitNumber;
        for (int i = 0; i < radarInfo.splitNumber; i++) DrawRing(mesh, ring * i, ring * (i + 1), RingColor(i));
        // Half the thickness, because DrawLine makes lines twice as wide as their size.
        for (int j = 0; j < Axes; j++)
            ChartUtils.DrawLine(mesh, _center, _center + Tip(j, radarRadius), radarInfo.lineTickness * 0.5f, radarInfo.lineColor);
        // The scale for axes without a maximum of their own. It includes head room: a largest
        // value of 50 gives 60, so that point lies at five sixths of the radius.
        float largest = GetMaxValue();
        for (int i = 0; i < seriesList.Count; i++)
            if (legend.IsShowSeries(i)) DrawSeries(mesh, seriesList[i], largest);
    }

    /// <summary>
    /// Takes the first point within reach, not the nearest; the reach is 15 with the default point
    /// size. The touch and the points are both in the chart's local coordinates.
    /// </summary>
    protected override int FindData(Vector2 local)
    {
        foreach (List<Vector3> points in dataPosList)
            for (int i = 0; i < points.Count; i++)
                if (Vector2.Distance(local, new Vector2(points[i].X, points[i].Y)) < radarInfo.linePointSize * 3) return i;
        return -1;
    }

    /// <summary>
    /// One line for each series, at most one decimal. A series too short for this axis reads 0.
    /// </summary>
    protected override string Describe(int dataIndex) =>
        string.Join('\n', seriesList.Select(series => $"{radarInfo.indicatorList[dataIndex].name} {series.GetData(dataIndex):0.#}"));

    /// <summary>
    /// An offset from the middle. With 5 axes, axis 1 is at 72 degrees; an index equal to the count
    /// comes round to the first axis, which DrawRing uses to close its ring.
    /// </summary>
    private Vector3 Tip(int axis, float distance) => ChartUtils.RimPoint(Vector3.Zero, distance, 360f / Axes * axis);

    /// <summary>
    /// A margin above 0 makes the rim rest on it, otherwise the radar is centred. A width of 300
    /// with right 20 and radius 100 puts the middle at 180. Right wins over left, and bottom over
    /// top.
    /// </summary>
    private Vector3 CenterIn(Vector2 size)
    {
        RadarInfo info = radarInfo;
        float x = size.X / 2, y = size.Y / 2;
        if (info.left > 0) x = info.left + radarRadius;
        if (info.right > 0) x = size.X - info.right - radarRadius;
        if (info.top > 0) y = size.Y - info.top - radarRadius;
        if (info.bottom > 0) y = info.bottom + radarRadius;
        return new Vector3(x, y, 0);
    }

    /// <summary>
    /// The colours repeat when there are more rings than colours. Without any, only the outlines
    /// are seen.
    /// </summary>
    private Color RingColor(int ring) =>
        radarInfo.backgroundColorList is { Count: > 0 } colors ? colors[ring % colors.Count] : Color.Clear;

    private void DrawRing(MeshBuilder mesh, float inside, float outside, Color color)
    {
        if (radarInfo.cricle)
        {
            ChartUtils.DrawDoughnut(mesh, _center, inside, outside, 0, 360, color);
            ChartUtils.DrawCicleNotFill(mesh, _center, outside, radarInfo.lineTickness, radarInfo.lineColor);
            return;
        }
        for (int j = 0; j < Axes; j++)
        {
            Vector3 from = _center + Tip(j, outside), to = _center + Tip(j + 1, outside);
            ChartUtils.DrawPolygon(mesh, _center + Tip(j, inside), from, to, _center + Tip(j + 1, inside), color);
            ChartUtils.DrawLine(mesh, from, to, radarInfo.lineTickness, radarInfo.lineColor);
        }
    }

    private void DrawSeries(MeshBuilder mesh, Series series, float largest)
    {
        List<Vector3> points = [];
        for (int j = 0; j < Axes; j++)
        {
            // With a maximum of 60 and a radius of 100, a value of 30 is drawn 50 from the middle.
            float max = radarInfo.indicatorList[j].max > 0 ? radarInfo.indicatorList[j].max : largest;
            // Without any value above 0 all points lie in the middle.
            points.Add(_center + Tip(j, max > 0 ? radarRadius * series.GetData(j) / max : 0));
        }
        dataPosList.Add(points);
        for (int j = 0; j < Axes; j++)
        {
            // The remainder leads from the last axis back to the first and closes the outline.
            Vector3 next = points[(j + 1) % Axes];
            if (radarInfo.area) ChartUtils.DrawTriangle(mesh, _center, points[j], next, radarInfo.dataColor);
            ChartUtils.DrawLine(mesh, points[j], next, radarInfo.lineTickness, radarInfo.dataColor);
        }
        foreach (Vector3 point in points)
        {
            // The rim of a point is as wide as a drawn line: with the defaults, a disc of radius 3
            // inside a ring from 3 to 5.
            float inner = radarInfo.linePointSize - 2 * radarInfo.lineTickness;
            ChartUtils.DrawCricle(mesh, point, inner, radarInfo.pointColor);
            ChartUtils.DrawDoughnut(mesh, point, inner, radarInfo.linePointSize, 0, 360, radarInfo.dataColor);
        }
    }

    private int HashOfLabels()
    {
        HashCode hash = new();
        foreach (RadarIndicator indicator in radarInfo.indicatorList) hash.Add(indicator);
        return hash.ToHashCode();
    }

    private void BuildLabels()
    {
        _checkRadarInfo = radarInfo with { };
        _checkLabels = HashOfLabels();
        // All are hidden first, since there may now be fewer axes than labels.
        HideChild("indicator");
        if (!radarInfo.showIndicator) return;
        for (int j = 0; j < Axes; j++)
        {
            Vector3 outwards = Vector3.Normalize(Tip(j, 1));
            // Puts the pivot on the side facing the middle, so the words grow away from the radar.
            // Upwards gives (0.5, 0), to the right gives (0, 0.5).
            Vector2 pivot = new Vector2(0.5f) - new Vector2(outwards.X, outwards.Y) / 2;
            Text label = ChartUtils.AddTextObject($"indicator{j}", Node, null, themeInfo.Text, Align.Center, Vector2.Zero, Vector2.Zero, pivot, default, LabelSize);
            label.text = radarInfo.indicatorList[j].name;
            // The words must be set before their size is asked for.
            label.Rect.SizeDelta = label.PreferredSize;
            Vector3 place = GetIndicatorPosition(j) + outwards * LabelGap;
            label.Rect.AnchoredPosition = new Vector2(place.X, place.Y);
        }
    }
}
