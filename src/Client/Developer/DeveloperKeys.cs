using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Control and D open the developers' panel over the main scene, in a program that was started for them.</summary>
public sealed class DeveloperKeys : Behaviour
{
    protected override void OnUpdate()
    {
        if (!Input.IsHeld(Key.Control) || !Input.WasPressed(Key.D) || Get<Config>()?.DebugWindowType != DebugWindowType.AlwaysOpen) return;
        if (UIManager.Inst?.GetWindow(Windows.Main) is not { IsLoad: true, IsClose: false } main) return;
        main.Close();
        UIManager.Inst.ShowWindow(Windows.GMPanel);
    }
}
