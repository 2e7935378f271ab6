using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Figures that move in the interface. Each has a folder of its own with the parts it is made of.</summary>
public static partial class VqTools
{
    private const string FigureFolder = "Skeleton/";

    public static Template? GetSkeletonDataAsset(string path) => BResources.Load<Template>(FigureFolder + path);

    public static void PlaySkeletonAnimation(SkeletonGraphic? figure, string name, bool isLoop) => figure?.SetAnimation(name, isLoop);

    /// <param name="path">Begins with the figure's name.</param>
    /// <returns>The figure, which is all that the parent then holds; nothing when it is to be hidden.</returns>
    public static SkeletonGraphic? ShowSkeletonAnimation(Node parent, string path, bool isShow)
    {
        parent.Active = isShow;
        if (!isShow) return null;
        string name = path.Split('/')[0], asset = $"{name}/{name}_SkeletonData";
        if (parent.Children is [var shown, ..] && shown.Name == asset) return shown.Get<SkeletonGraphic>();
        DestoryChildren(parent);
        if (GetSkeletonDataAsset(asset)?.Copy(parent) is not { } figure) return null;
        (figure.Name, figure.LocalPosition, figure.Euler, figure.LocalScale) = (asset, Vector3.Zero, Vector3.Zero, Vector3.One);
        return figure.Get<SkeletonGraphic>();
    }
}
