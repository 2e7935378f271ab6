using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The buttons thin out while a rival stands behind them, and the stick while anybody does. The fallen can use neither, and don't see them.
/// </summary>
public sealed partial class Panel_Battle
{
    private const float Thin = 0.4f, ThinSeconds = 0.2f;

    /// <summary>Units around a button: a hero is wider than the spot he stands on.</summary>
    private const float Margin = 40;

    /// <summary>Of the stick's ground, which is smaller than the area that takes the thumb.</summary>
    private const float StickRadius = 150;

    private CanvasGroup _skillGroup = null!, _stickGroup = null!, _propGroup = null!;

    private void UpdateVeil()
    {
        float whole = _hero is { IsDie: true } ? 0 : 1;
        (bool isBehindStick, bool isBehindButtons) = FindHidden();
        Fade(_propGroup, whole);
        Fade(_stickGroup, isBehindStick ? Math.Min(whole, Thin) : whole);
        Fade(_skillGroup, isBehindButtons ? Math.Min(whole, Thin) : whole);
    }

    private static void Fade(CanvasGroup group, float goal)
    {
        if (group.Alpha == goal) return;
        float step = Clock.Delta / ThinSeconds;
        group.Alpha = Math.Clamp(goal, group.Alpha - step, group.Alpha + step);
    }

    private (bool BehindStick, bool BehindButtons) FindHidden()
    {
        if (_hero is null || MobaGameSys.instance.ChaseCamera.mainCamera is not { } camera) return default;
        bool isBehindStick = false, isBehindButtons = false;
        Vector2 size = Root!.Rect!.Size;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            if (hero.IsDie || hero == _hero || hero.View.transform is not { ActiveInTree: true } model) continue;
            Vector3 seen = camera.WorldToViewport(model.Position);
            isBehindStick |= Vector2.Distance(_stickGroup.Rect.AnchoredPosition, new Vector2(seen.X, seen.Y) * size) < StickRadius + Margin;
            // The buttons are placed from the lower right corner.
            isBehindButtons |= hero.Camp != _hero.Camp && IsBehindButton(new Vector2(seen.X - 1, seen.Y) * size);
        }
        return (isBehindStick, isBehindButtons);
    }

    private bool IsBehindButton(Vector2 place)
    {
        for (int i = 0; i < _skillGroup.Node.Children.Count; i++)
        {
            Node button = _skillGroup.Node.Children[i];
            if (button.Active && Vector2.Distance(button.Rect!.AnchoredPosition, place) < button.Rect.Width / 2 + Margin) return true;
        }
        return false;
    }
}
