using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Stands in the first scene and says which categories are logged; a change takes effect with the next frame.</summary>
public sealed class LogSettings : Behaviour
{
    public bool IsLog { get; set; }

    public LogType EnumLogType { get; set; } = LogType.All;

    protected override void OnEnabled() => Apply();

    protected override void OnUpdate() => Apply();

    private void Apply()
    {
        BDebug.isLog = IsLog;
        BDebug.EnumLogType = EnumLogType;
    }
}
