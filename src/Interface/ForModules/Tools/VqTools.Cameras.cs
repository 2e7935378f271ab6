using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Half the height of the canvas.</summary>
    private const float HalfHeight = 540;

    public static Node createChild(string name, Node parent) => new(name, parent);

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
