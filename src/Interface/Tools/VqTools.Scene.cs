using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Half the height of the canvas.</summary>
    private const float HalfHeight = 540;

    /// <summary>The nearest child first: direct ones, then those below each child in turn.</summary>
    public static Node? FindChaildByName(Node? tf, string childName)
    {
        if (tf is null)
        {
            BDebug.LogError("不存在搜索的目标物", LogType.UI);
            return null;
        }
        return Search(tf);

        Node? Search(Node root) => root.Find(childName) ?? root.Children.Select(Search).FirstOrDefault(found => found is not null);
    }

    public static Node createChild(string name, Node parent) => new(name, parent);

    public static void DestoryChildren(Node? parent)
    {
        for (int i = (parent?.Children.Count ?? 0) - 1; i >= 0; i--) parent!.Children[i].Destroy();
    }

    /// <summary>Of children that are named by numbers one is seen, or none.</summary>
    public static void ShowChild(Node parent, int number)
    {
        foreach (Node child in parent.Children) child.Active = child.Name == number.ToString();
    }

    /// <summary>Whether a second finger counts while the first is down.</summary>
    public static void AllowMultiTouch(bool isAllow) => Input.IsMultiTouch = isAllow;

    /// <summary>Keeps as much of a scene in sight on wide windows as on others.</summary>
    /// <returns>What offsets to the sides have to be multiplied by.</returns>
    public static float Adapt3DCameraFieldOfView(Camera Cam, float defaultFieldOfView)
    {
        float aspect = Screen.Width / (float)Screen.Height;
        float narrow = 2 * defaultFieldOfView / aspect;
        bool isWide = aspect > 2;
        Cam.FieldOfView = isWide ? narrow : defaultFieldOfView;
        return isWide ? SineOfHalf(narrow) / SineOfHalf(defaultFieldOfView) : SineOfHalf(defaultFieldOfView) / SineOfHalf(narrow);
    }

    /// <summary>Puts a model under its place in the interface, whatever the window's shape.</summary>
    public static void Adapt3DGameObjectOffset(Camera Cam, Node uiTransform, Node target, float offsetRate, float defaultFieldOfView)
    {
        Vector3 anchor = Cam.WorldToScreen(uiTransform.Position);
        float unitsToScreen = HalfHeight / MathF.Tan(float.DegreesToRadians(defaultFieldOfView / 2)) / 100;
        Vector3 place = Cam.ScreenToWorld(anchor with { Z = anchor.Z * target.LocalPosition.Z / unitsToScreen });
        target.Position = target.Position with { X = place.X };
        target.LocalPosition = target.LocalPosition with { X = target.LocalPosition.X * offsetRate };
    }

    private static float SineOfHalf(float degrees) => (float)Math.Sin(degrees / 2 * Math.PI / 180);
}
