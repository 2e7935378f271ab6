using System.Globalization;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Who it is: a hero's name, his level, and what he still has to learn for the next.</summary>
internal sealed class HeadName
{
    /// <summary>His bar is larger than those of others; his name need not be.</summary>
    private const float OwnNameSize = 19;

    private static readonly Color _ownName = Color.FromRgb(0xFFE08A);

    private readonly Text _levelText;
    private readonly Image _amountExpImage;

    public HeadName(BaseEntity unit, Node bar, BattleListeners listeners)
    {
        bool isHero = unit.UnitType == EUnitType.EHero;
        Node level = bar.Need("Level");
        if (!HeadKinds.IsSandbox) level.Active = isHero;
        HasLevel = level.Active;
        _levelText = level.Need<Text>("Text");
        _amountExpImage = level.Need<Image>("img_amount");
        _amountExpImage.Fill = 0;
        ShowLevel(unit.UnitAttr.GetValue(EAttrType.Level));
        listeners.Add(unit.SignalSet.OnUpdateExp2Signal, OnUpdateExp2);
        listeners.Add(unit.SignalSet.OnLevelUpSignal, (_, newLevel) => ShowLevel(newLevel));

        Text name = bar.Need<Text>("txt_nickname");
        name.Node.Active = isHero;
        if (!isHero) return;
        name.text = Markup.Escape(unit.NickName ?? "");
        if (unit.IsMainHero) (name.Color, name.Size) = (_ownName, OwnNameSize);
        Width = name.PreferredWidth;
    }

    public bool HasLevel { get; }

    /// <summary>Of the name.</summary>
    public float Width { get; }

    private void ShowLevel(int level) => _levelText.text = level.ToString(CultureInfo.InvariantCulture);

    private void OnUpdateExp2(int current, int limit)
    {
        if (limit > 0) _amountExpImage.Fill = current / (float)limit;
    }
}
