using Valley.Engine;

namespace Valley.Interface;

/// <summary>Comes and goes, to say that something is wrong.</summary>
public sealed class Blink : Behaviour
{
    private const float Period = 0.5f;

    protected override void OnUpdate()
    {
        Graphic graphic = Node.Need<Graphic>();
        float share = (1 - MathF.Cos((float)(Clock.RealTime / Period % 1) * MathF.Tau)) / 2;
        graphic.Color = graphic.Color.WithAlpha(share * 0.8f);
    }
}
