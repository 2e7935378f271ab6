/*
 * Makes the marks that an aimed skill lays on the ground, and keeps them between presses.
 * CreateSkillArea asks ElementsOf which marks the area type needs, and CreateElement resets, sizes
 * and shows each one. GetElement takes a mark from the cache, else from the holder node under the
 * hero, else from a loaded template. All of them go through GetParent, which empties the cache
 * when the holder is gone or the hero is another one. On release HideElements only switches the
 * marks off, so the next press finds them again.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The marks on the ground: each is made when it is first needed and then kept under the hero.</summary>
public sealed partial class SkillArea
{
    private const string Folder = "Effect/Prefabs/Hero_skillarea/";
    private const string CircleFile = "quan_hero", CubeFile = "chang_hero", SectorFile = "sector_hero", CurveFile = "para_curve_hero";
    private const string HolderName = "SkillArea";

    /// <summary>
    /// Both circles come from the same template; only their node names and the scale from ScaleOf
    /// tell them apart.
    /// </summary>
    private static readonly Dictionary<SkillAreaElement, string> _allElementPath = new()
    {
        [SkillAreaElement.OuterCircle] = CircleFile,
        [SkillAreaElement.InnerCircle] = CircleFile,
        [SkillAreaElement.Cube] = CubeFile,
        [SkillAreaElement.Sector] = SectorFile,
        [SkillAreaElement.ParaCurve] = CurveFile,
    };

    private readonly Dictionary<SkillAreaElement, Node> _allElementTrans = [];
    private Node? _elementParent;

    private static SkillAreaElement[] ElementsOf(SkillAreaType type) => type switch
    {
        SkillAreaType.OuterCircle_InnerCube => [SkillAreaElement.OuterCircle, SkillAreaElement.Cube],
        SkillAreaType.Para_Curve => [SkillAreaElement.OuterCircle, SkillAreaElement.ParaCurve, SkillAreaElement.InnerCircle],
        SkillAreaType.OuterCircle_InnerSector => [SkillAreaElement.OuterCircle, SkillAreaElement.Sector],
        SkillAreaType.OuterCircle_InnerCircle => [SkillAreaElement.OuterCircle, SkillAreaElement.InnerCircle],
        SkillAreaType.OuterCircle => [SkillAreaElement.OuterCircle],
        _ => [],
    };

    private void CreateElement(SkillAreaElement element)
    {
        if (GetElement(element) is not { } node) return;
        node.LocalRotation = Quaternion.Identity;
        node.LocalPosition = Vector3.Zero;
        node.LocalScale = ScaleOf(element);
        node.Active = true;
        if (element == SkillAreaElement.Sector) node.Get<SectorControl>()?.SetAngle(angle);
    }

    /// <summary>
    /// Radii are doubled because the scale is a width: an outerRadius of 6 gives 12. The marks hang
    /// under the hero and would grow with him, so his scale is divided out: at 1.5 the 12 becomes
    /// 8. The curve keeps a scale of one.
    /// </summary>
    private Vector3 ScaleOf(SkillAreaElement element)
    {
        Vector3 scale = element switch
        {
            SkillAreaElement.OuterCircle or SkillAreaElement.Sector => new Vector3(2 * outerRadius, 1, 2 * outerRadius),
            SkillAreaElement.InnerCircle => new Vector3(2 * innerRadius, 1, 2 * innerRadius),
            SkillAreaElement.Cube => new Vector3(cubeWidth, 1, 2 * outerRadius),
            _ => Vector3.One,
        };
        return element == SkillAreaElement.ParaCurve ? scale : scale / player!.LocalScale.X;
    }

    private Node? GetElement(SkillAreaElement element)
    {
        if (GetParent() is not { } parent) return null;
        // A cached node may have been destroyed meanwhile; then it is searched for or made anew.
        if (_allElementTrans.TryGetValue(element, out Node? known) && EngineObject.Exists(known)) return known;
        string name = element.ToString();
        // Searching by name first keeps a mark from being copied twice after the cache was
        // emptied.
        Node? node = parent.Find(name) ?? BuiltIn.Load<Template>(Folder + _allElementPath[element])?.Copy(parent);
        if (node is null) return null;
        node.Name = name;
        node.Active = false;
        return _allElementTrans[element] = node;
    }

    private Node? GetParent()
    {
        if (!EngineObject.Exists(player)) return null;
        if (EngineObject.Exists(_elementParent) && _elementParent.Parent == player) return _elementParent;
        _allElementTrans.Clear();
        _elementParent = player.Find(HolderName) ?? new Node(HolderName, player);
        return _elementParent;
    }

    private void HideElements()
    {
        if (GetParent() is not { } parent) return;
        // Goes through the holder's children, not ElementsOf, so marks of an earlier area type go
        // out too.
        foreach (Node element in parent.Children) element.Active = false;
    }
}
