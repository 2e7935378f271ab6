using Valley.Foundation;

namespace Valley.Client;

/// <summary>Brings up the window that shows before anything else is there, and starts the update behind it.</summary>
[GameStartAtrribute(0)]
public sealed class LocalGameStart : IGameStart
{
    public void Start()
    {
        BDebug.Log("主工程简化版生命周期启动!", "red", LogType.UI);
        foreach (Type type in OwnCode.Types) M_UIManager.Inst.CheckType(type);
        M_UIManager.Inst.Init();
        new Task_VersionUpdate().DO();
    }

    public void Tick() { }

    public void LateTick() { }
}
