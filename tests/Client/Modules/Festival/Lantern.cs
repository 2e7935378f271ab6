/*
 * Brightness starts at 10 on creation and grows by one per update.
 */
using Valley.Engine;

namespace Festival;

public sealed class Lantern : Behaviour
{
    public int Brightness { get; private set; }

    protected override void OnCreated() => Brightness = 10;

    protected override void OnUpdate() => Brightness++;
}
