/*
 * Carries a mode's seed, paths, players and panels from GetLoadData into the loading steps of
 * MobaGameSys.
 */
namespace Valley.Battle;

/// <summary>What a mode wants loaded.</summary>
public sealed class MobaGameLoadData
{
    public int RandomSeed { get; set; }

    public string ScenePfbPath { get; set; } = "";

    public string MapConfigPath { get; set; } = "";

    public List<PlayerInfo> PlayerInfos { get; set; } = [];

    public List<int> NeedLoadPanelIds { get; set; } = [];
}
