using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

/// <summary>A fresh hub with the made-up player in it; the gateway is played.</summary>
public abstract class LobbyTest : EngineTest
{
    private readonly IGatewayLink _link = Gateway.Link;
    private readonly FolderOfItsOwn _folder = new();

    protected LobbyTest()
    {
        GameCode.Use();
        BuiltContent.OpenTables();
        Languages.Asked = ELanguage.Chinese;
        GameDataManager.Inst.Init();
        Server = SampleGateway.Enter();
    }

    protected SampleGateway Server { get; }

    protected static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Dispose()
    {
        Gateway.Link = _link;
        _folder.Dispose();
        base.Dispose();
    }

    /// <summary>Another player enters, of whom only this is known.</summary>
    protected static void Enter(roleInfo role) =>
        Hub.NetSetBaseInfo(new s2c_connector_main_enter { Time = SamplePlayer.Now, Role = role });
}
