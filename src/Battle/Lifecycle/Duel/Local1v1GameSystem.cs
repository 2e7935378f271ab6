/*
 * Sets up a duel for one local user: he gets the main uid and the camp from the sandbox settings,
 * his opponent the opposing camp, and both wear the same settings. The base class adds the map,
 * the panels and the rules.
 */
namespace Valley.Battle;

/// <summary>The player against his mirror image, which does nothing by itself.</summary>
public sealed class Local1v1GameSystem : OneAgainstOneGameSystem
{
    protected override string StartLine => "启动单机1v1模式";

    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(LocalPlayers.MainUid);
        SandboxSettings sandbox = MobaGameSys.instance.Sandbox;
        PlayerInfo player = LocalPlayers.Create(LocalPlayers.MainUid, "操作者1005", sandbox.Camp, chairId: 1);
        PlayerInfo opponent = LocalPlayers.Create(1006, "1v1对手", LocalPlayers.EnemyCamp(sandbox), chairId: 2);
        LocalPlayers.WearSettings(player, sandbox);
        LocalPlayers.WearSettings(opponent, sandbox);
        return LoadData(LocalPlayers.Seed, [player, opponent]);
    }
}
