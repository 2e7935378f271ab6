using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The heroes of a battle before a camera of their own. All of them are in one picture, of which each row of the result
/// shows a part.
/// </summary>
internal sealed class Podium
{
    private const int Width = 1920, Height = 1080;

    /// <summary>The part of the picture that one hero gets, which begins half its width left of his feet.</summary>
    private const float CutWidth = 0.15f, CutHeight = 0.36f, HalfCut = 144;

    /// <summary>Far from everything that other cameras see.</summary>
    private static readonly Vector3 Place = new(0, -3000, 0);

    private readonly List<Node> heroes = [];
    private readonly Node root;
    private readonly Camera camera;
    private readonly RenderTexture picture = RenderTexture.Borrow(Width, Height);

    public Podium(Node root, Camera camera)
    {
        (this.root, this.camera) = (root, camera);
        // The size of the interface must not change that of the heroes.
        root.SetParent(null);
        (root.Position, root.Rotation, root.LocalScale) = (Place, Quaternion.Identity, Vector3.One);
        camera.Target = picture;
        IsShown = false;
    }

    public Texture Picture => picture;

    public bool IsShown
    {
        set => root.Active = camera.Node.Active = value;
    }

    public void Clear()
    {
        foreach (Node hero in heroes) hero.DestroyNow();
        heroes.Clear();
    }

    public void Destroy()
    {
        Clear();
        camera.Target = null;
        picture.GiveBack();
        root.DestroyNow();
    }

    /// <returns>The hero's part of the picture.</returns>
    public Area Stand(PlayerInfo player, Node point)
    {
        string model = GameDataManager.Inst.UserData!.ChooseHeroData.GetHeroSkinPath(player.HeroSkinId);
        if (BResources.Load<Template>(model)?.Copy(point) is { } hero)
        {
            (hero.LocalPosition, hero.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            heroes.Add(hero);
        }
        Vector3 feet = camera.WorldToScreen(point.Position);
        return new Area((feet.X - HalfCut) / Width, feet.Y / Height, CutWidth, CutHeight);
    }
}
