using Valley.Battle;

namespace Valley.Client;

/// <summary>What the screen with the numbers of all players is shown with.</summary>
public sealed class BattleDetailInfo
{
    /// <summary>Two teams; whoever asks decides which is the first.</summary>
    public List<List<PlayerBattleData>> teamPlayerList = [];

    /// <summary>The place of the viewer's team in the list: 0 for blue, 1 for red.</summary>
    public int myCamp;

    /// <summary>None for that of the lobby.</summary>
    public UIWidget_SkillDes? uiWidget;
}
