using Valley.Engine;

namespace Valley.Interface;

/// <summary>Faces and names for the samples of the gallery, in turn.</summary>
internal static class HeroPictures
{
    public const int Count = 6;

    public static Sprite? Round(int index) => Load(index, "round");

    public static Sprite? Square(int index) => Load(index, "square");

    private static Sprite? Load(int index, string shape) => BResources.Load<Sprite>($"Img/Dynamic_Role/hero_0{index % Count + 1}_{shape}");
}
