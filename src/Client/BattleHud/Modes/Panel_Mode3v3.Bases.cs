/*
 * Ties two life bars to the main towers of the player's camp and its enemy, and releases them
 * again.
 */
using Valley.Battle;
using Valley.BattleView;

namespace Valley.Client;

/// <summary>The main bases; only followed while the panel is open.</summary>
public sealed partial class Panel_Mode3v3
{
    private readonly LifeBar _ownBase, _otherBase;

    private void ShowMainBaseHpBar()
    {
        ECamp own = Sides.Own;
        // Without a camp or tower, Follow gets null and merely stops listening.
        _ownBase.Follow(BattleScene.instance.GetBattleCamp(own)?.MainTowerEntity);
        _otherBase.Follow(BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(own))?.MainTowerEntity);
    }

    private void HideMainBaseHpBar()
    {
        _ownBase.Leave();
        _otherBase.Leave();
    }
}
