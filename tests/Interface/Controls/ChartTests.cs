/*
 * Checks the drawing of three controls: a radar chart, a ring with a material of its own and an
 * image with an outline. The radar comes from the gallery's "Charts" template by way of Open,
 * while the others are built bare with Box. Two tests have BuildMesh fill a MeshBuilder and read
 * its vertices directly, so they need no rendered picture.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class ChartTests : PageTest
{
    [Fact]
    public void A_radar_without_values_draws_points_in_its_middle()
    {
        RadarChart radar = Open("Charts", root => new ChartsPage(root)).Transform.Need<RadarChart>("radar");
        RunFrames(30);
        Assert.Equal(9, radar.seriesList[0].GetData(0), 0.01f);
        // Zero values on axes whose max is also zero would make a share of 0 / 0, hence the check
        // for finite corners below.
        for (int i = 0; i < 5; i++) radar.UpdateData(0, 0, i);
        // Neither the series -1 nor the place 7 exists; the call must pass without an exception
        // and leave the points alone.
        radar.UpdateData(-1, 7, 0);
        foreach (RadarIndicator axis in radar.radarInfo.indicatorList) axis.max = 0;
        MeshBuilder mesh = new();
        radar.BuildMesh(mesh);
        foreach (MeshVertex corner in mesh.Vertices) Assert.True(float.IsFinite(corner.Position.X + corner.Position.Y));
        Vector2 middle = radar.Rect.LocalArea.Center;
        Assert.All(radar.dataPosList[0], point => Assert.Equal(new Vector3(middle, 0), point));
    }

    [Theory]
    [InlineData(7.5f, 9)]
    [InlineData(40, 50)]
    [InlineData(100, 130)]
    public void The_largest_value_gets_room_above_it(float value, int expected)
    {
        RadarChart chart = Box<RadarChart>("chart", 0, 0, 200, 200);
        chart.seriesList.Add(new Series { dataList = [1, value] });
        // A series counts only once the legend has an entry for it, so the largest value is still
        // 0 here.
        Assert.Equal(0, chart.GetMaxValue());
        chart.legend.dataList.Add("shown");
        Assert.Equal(expected, chart.GetMaxValue());
    }

    [Theory]
    [InlineData(359.9f, 1)]
    [InlineData(360, 0)]
    public void A_full_ring_is_not_shown(float angle, float alpha)
    {
        CustomRadial360 ring = Box<Image>("ring", 0, 0, 100, 100).Node.Add<CustomRadial360>();
        ring.TempMat = new Material("UIRadial360") { Name = "UIRadial360" };
        RunFrames(1);
        // At 359.9 degrees the image stays visible; at 360 its alpha drops to 0, while the
        // material still receives the angle.
        ring.Angle = angle;
        Assert.Equal((alpha, angle), (ring.Need<Image>().Color.A, ring.Need<Image>().Material!.GetFloat("_Angle")));
    }

    [Fact]
    public void An_outline_grows_each_triangle_and_its_part_of_the_picture()
    {
        Image image = Box<Image>("image", 0, 0, 100, 50);
        OutlineEx outline = image.Node.Add<OutlineEx>();
        (outline.OutlineWidth, outline.OutlineColor) = (5, new Color(0.1f, 0.2f, 0.3f, 0.4f));
        MeshBuilder mesh = new();
        image.BuildMesh(mesh);
        Vector3[] places = [.. mesh.Vertices.ToArray().Select(corner => corner.Position)];
        Assert.Equal((-5f, 105f, -5f, 55f), (places.Min(p => p.X), places.Max(p => p.X), places.Min(p => p.Y), places.Max(p => p.Y)));
        foreach (MeshVertex corner in mesh.Vertices)
        {
            // The picture grows with the triangle: 5 units on a width of 100 add 0.05 to U, and 5
            // on a height of 50 add 0.1 to V. V runs downwards, so the upper corners get -0.1.
            Assert.Equal(corner.Position.X > 50 ? 1.05f : -0.05f, corner.Uv0.X, 0.001f);
            Assert.Equal(corner.Position.Y > 25 ? -0.1f : 1.1f, corner.Uv0.Y, 0.001f);
            // These two keep the bounds of the picture before it grew, from 0 to 1.
            Assert.Equal((Vector2.Zero, Vector2.One), (corner.Uv1, corner.Uv2));
        }
    }
}
