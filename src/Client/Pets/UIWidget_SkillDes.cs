/*
 * Fills a small box with the name and text of a skill, buff or reinforcement and sets it beside
 * the node that asked for it. Show takes a SkillDesInfo, gets both strings from Describe and then
 * hands over to Place. That order matters: with automatic placement FindOffset measures the
 * preferred heights of the two texts, so they must already hold the new words. Pressing the close
 * button hides the box.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells what a skill or a buff does, beside the thing that asked for it. The battle has two of its own.</summary>
[UIWidget(WidgetEnum.SkillDes, Path)]
public sealed class UIWidget_SkillDes(string path) : WidgetWindow(path)
{
    public const string Path = "WidgetWindows/UIWidget_SkillDes";

    /// <summary>What stays free at the right, upper and lower edge.</summary>
    private const float Margin = 100;

    [TransformPath("btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("beak")] private readonly Node _beak = null!;
    [TransformPath("ctrl_Grid")] private readonly Rect _grid = null!;
    [TransformPath("ctrl_Grid")] private readonly ColumnLayout _content = null!;
    [TransformPath("ctrl_Grid/txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("ctrl_Grid/txt_Des")] private readonly Text _descriptionText = null!;

    public override void Init()
    {
        base.Init();
        _closeButton.onDownClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok);
        // Data of another type, or without a target, ends here: the texts, the position and the
        // scale effect are left alone.
        if (data is not SkillDesInfo { target: { } target } info) return;
        if (Describe(info) is { } words) (_nameText.text, _descriptionText.text) = words;
        Place(target, info);
        UIWindowEffect.ShowWindow_Scale(_grid.Node);
    }

    /// <summary>Nothing when the tables have no such row.</summary>
    private static (string Name, string Text)? Describe(SkillDesInfo info)
    {
        switch (info.type)
        {
            case SkillDesInfo.ESkillType.Reinforece when SqliteHelper.DB.FindRow<Skillreinforce>(info.skillID) is { } row:
                return (TextOf(row.SkillUpgradeName), TextOf(row.SkillUpgradeDes));
            case SkillDesInfo.ESkillType.Buff when SqliteHelper.DB.FindRow<Buffinfo>(info.skillID) is { } row:
                // The level of a buff is its count: level 3 adds "x3" to the name, level 1 or less
                // adds nothing.
                return (TextOf(row.BuffName) + (info.level > 1 ? $"x{info.level}" : ""), TextOf(row.BuffDesc));
            case SkillDesInfo.ESkillType.Skill when ChooseHeroMgr.GetSkillInfoBySkillID(info.skillID) is { } row:
                return DescribeSkill(row, info);
            default:
                return null;
        }
    }

    private static (string Name, string Text) DescribeSkill(Skillinfo skill, SkillDesInfo info)
    {
        string name = TextOf(skill.SkillName), text = TextOfLevel(skill, info.level);
        // The ids are looked up among the buffs, and one without a row is skipped. Skill A with
        // buffs B and C is named "A+B+C", and each buff's text starts a new line.
        foreach (int id in info.reinforceID ?? [])
        {
            if (SqliteHelper.DB.FindRow<Buffinfo>(id) is not { } buff) continue;
            name += "+" + TextOf(buff.BuffName);
            text += "\n" + TextOf(buff.BuffDesc);
        }
        return (name, text);
    }

    /// <summary>Only pets have skills whose text depends on a level.</summary>
    private static string TextOfLevel(Skillinfo skill, int level)
    {
        // Level -1 asks for the plain description. Otherwise the first pet that has this skill
        // supplies the values, and a skill without a pet falls back to the plain description too.
        Pet? pet = level == -1 ? null : SqliteHelper.DB.GetTableRuntime().Where("Skill={0}", skill.Id).ToSearch<Pet>().FirstOrDefault();
        return pet is null ? TextOf(skill.SkillDescribe) : new PetDate().GetskillValue(skill.SkillDescribe, pet.Id, level, Upgrade: false);
    }

    private void Place(Node target, SkillDesInfo info)
    {
        Vector2 offset = info.offset;
        switch (info.pivotType)
        {
            case SkillDesPivot.Auto:
                offset = FindOffset(target, offset);
                break;
            case SkillDesPivot.LeftMid:
                _grid.Pivot = new Vector2(0, 0.5f);
                break;
            case SkillDesPivot.RightMid:
                _grid.Pivot = new Vector2(1, 0.5f);
                break;
        }
        _grid.Node.Position = target.Position;
        // The offset is added in local units after the world position is taken from the target, so
        // it scales with the parent.
        _grid.Node.LocalPosition += new Vector3(offset, 0);
        // The layout has to run now, because the beak is aimed by the box as it stands in this
        // frame.
        LayoutQueue.RunNow(_grid.Node);
        Callout.Point(_grid, _beak, target.Position);
    }

    /// <summary>Opens to the side that has room, and keeps the box between the upper and the lower margin.</summary>
    private Vector2 FindOffset(Node target, Vector2 offset)
    {
        Rect root = Transform.Rect!;
        Vector3 local = Transform.ToLocal(target.Position);
        // Measured from the lower left corner of the root, so that it can be compared with the
        // root's width and height.
        Vector2 at = new Vector2(local.X, local.Y) - root.LocalArea.Min, size = GetContentSize();
        // With a root 1920 wide, a target at 1500, an offset of 50 and a box of 400, 1950 passes
        // the limit of 1820: the pivot goes to the right edge and the offset becomes -50.
        bool opensLeft = at.X + offset.X + size.X >= root.Width - Margin;
        _grid.Pivot = _grid.Pivot with { X = opensLeft ? 1 : 0 };
        if (opensLeft) offset.X = -offset.X;
        // Half the height is counted on either side, which takes a pivot at mid height. With a
        // root 1080 high, a target at 900 and a box of 300, the offset becomes -70 and the top
        // ends at 980. A box too tall for both margins keeps the upper one.
        if (at.Y + offset.Y + size.Y / 2 >= root.Height - Margin) offset.Y = root.Height - Margin - size.Y / 2 - at.Y;
        else if (at.Y + offset.Y - size.Y / 2 <= Margin) offset.Y = Margin + size.Y / 2 - at.Y;
        return offset;
    }

    private Vector2 GetContentSize() => new(_grid.Width + _content.Padding.Horizontal,
        _content.Padding.Vertical + _content.Spacing + _nameText.PreferredHeight + _descriptionText.PreferredHeight);
}
