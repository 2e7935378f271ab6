/*
 * Checks how a scroll view turns the offset of its content into a position and how pointer, wheel
 * and code move it. The constructor puts content 1000 high into a view 400 high, so the offset
 * runs from 0 at the top to 600 at the bottom. Each change the view reports lands in _reports.
 * Tests move the content or send input, run frames and read both.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class ScrollViewTests : InterfaceTest
{
    private readonly List<Vector2> _reports = [];
    private readonly ScrollView _view;
    private readonly Rect _content;

    public ScrollViewTests()
    {
        Node list = Box<Image>("list", 0, 0, 300, 400).Node;
        _content = Box("Content", 0, 0, 300, 1000, Box("Viewport", 0, 0, 300, 400, list)).Rect!;
        // With anchors and pivot at the upper left, AnchoredPosition.Y is the distance scrolled
        // down.
        _content.AnchorMin = _content.AnchorMax = _content.Pivot = new Vector2(0, 1);
        _content.AnchoredPosition = Vector2.Zero;
        _view = list.Add<ScrollView>();
        _view.Horizontal = false;
        _view.ValueChanged.AddListener(_reports.Add);
        RunFrames(1);
    }

    [Fact]
    public void The_position_runs_from_one_at_the_top_to_zero_and_moves_by_code_are_told_once()
    {
        Assert.Equal(1, _view.VerticalPosition, 0.001f);
        Assert.Empty(_reports);
        _content.AnchoredPosition = new Vector2(0, 300);
        // 300 of 600 is 0.5. The second frame would bring to light a repeated report.
        RunFrames(2);
        Assert.Equal(0.5f, Assert.Single(_reports).Y, 0.001f);
        _view.VerticalPosition = 0;
        Assert.Equal(600, _content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void The_content_follows_the_pointer_glides_on_and_comes_to_rest_at_the_edge()
    {
        // Game time stands still, so the glide after the release must not depend on it.
        Clock.TimeScale = 0;
        Press(100, 100);
        for (int i = 1; i <= 5; i++) Move(100, 100 + i * 40);
        Assert.InRange(_content.AnchoredPosition.Y, 150, 200);
        float released = _content.AnchoredPosition.Y;
        Release(100, 300);
        RunFrames(2);
        Assert.True(_content.AnchoredPosition.Y > released + 20, $"{_content.AnchoredPosition.Y}");

        Press(100, 300);
        Move(100, 250);
        Move(100, -1500);
        // Pulled far beyond the top, the content follows only in part, by no more than the view's
        // height.
        Assert.InRange(_content.AnchoredPosition.Y, -400, -50);
        Release(100, -1500);
        RunFrames(60);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.2f);
        int reports = _reports.Count;
        RunFrames(5);
        Assert.Equal(reports, _reports.Count);
        Assert.Equal(0, _content.AnchoredPosition.X);
    }

    [Fact]
    public void The_wheel_moves_what_lies_under_the_mouse_up_to_its_edge()
    {
        Input.TurnWheel(new Vector2(900, 900), -1);
        RunFrames(1);
        Assert.Equal(0, _content.AnchoredPosition.Y);
        Input.TurnWheel(new Vector2(100, 100), -1);
        RunFrames(1);
        Assert.Equal(100, _content.AnchoredPosition.Y, 0.01f);
        // Three steps back from 100 would lead to -200; the edge stops them at 0.
        Input.TurnWheel(new Vector2(100, 100), 3);
        RunFrames(1);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Without_elastic_edges_the_content_stops_and_a_short_one_stays_at_the_top()
    {
        _view.Elastic = false;
        Press(100, 100);
        Move(100, 50);
        Move(100, 20);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.01f);
        Release(100, 20);
        // Content shorter than the view has no room to scroll, so the offset of 50 is taken back.
        _content.SetSize(Axis.Vertical, 100);
        _content.AnchoredPosition = new Vector2(0, 50);
        RunFrames(1);
        Assert.Equal(0, _content.AnchoredPosition.Y, 0.01f);
    }
}
