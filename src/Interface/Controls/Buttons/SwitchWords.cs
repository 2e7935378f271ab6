using Valley.Engine;

namespace Valley.Interface;

/// <summary>Of a switch's two words only the true one: in a small window letters stay readable, and both would run into each other.</summary>
public sealed class SwitchWords : InterfaceBehaviour
{
    protected override void OnCreated()
    {
        Slider knob = Need<Slider>();
        knob.ValueChanged.AddListener(Show);
        Show(knob.Value);
    }

    private void Show(float value)
    {
        Node.Need("onTex").Active = value > 0;
        Node.Need("offTex").Active = value <= 0;
    }
}
