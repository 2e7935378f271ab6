using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Draws series of values. What kind of picture they give is up to the charts that derive from it.</summary>
public abstract partial class BaseChart : Graphic
{
    /// <summary>The room above the largest value.</summary>
    private const float HeadRoom = 1.3f;

    public Theme theme { get; set; } = Theme.Dark;
    public ThemeInfo themeInfo { get; private set; } = ThemeInfo.For(Theme.Dark);
    public List<Series> seriesList { get; set; } = [];

    /// <summary>A series or a point that does not exist changes nothing.</summary>
    public void UpdateData(int legendIndex, float value, int dataIndex = 0)
    {
        if ((uint)legendIndex < (uint)seriesList.Count) seriesList[legendIndex].UpdateData(dataIndex, value);
        RefreshChart();
    }

    public void RefreshChart() => SetVerticesDirty();

    /// <summary>A round number above all values that are shown.</summary>
    public int GetMaxValue()
    {
        float largest = 0;
        for (int i = 0; i < seriesList.Count; i++)
            if (legend.IsShowSeries(i)) largest = Math.Max(largest, seriesList[i].Max);
        int above = (int)(largest * HeadRoom);
        return above < 10 ? above : above / 10 * 10;
    }

    protected override void Populate(MeshBuilder mesh)
    {
        Area area = Rect.LocalArea;
        mesh.AddQuad(area, default, themeInfo.Background);
        DrawChart(mesh, new Vector3(area.Min, 0), area.Size);
    }

    /// <param name="corner">The lower left corner of the chart.</param>
    protected abstract void DrawChart(MeshBuilder mesh, Vector3 corner, Vector2 size);
}
