namespace Valley.Engine;

/// <summary>The height of its rectangle controls the width.</summary>
public sealed class AspectFitter : InterfaceBehaviour, ILayout
{
    private float _ratio = 1;

    /// <summary>Width by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = value;
            if (Node is not null) LayoutQueue.Mark(Node);
        }
    }

    public void Arrange() => Rect.SetSize(Axis.Horizontal, Rect.Height * _ratio);

    protected internal override void OnEnabled() => LayoutQueue.Changed(Rect);
}
