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
    private const int Width = 1920, Height = 1280;

    /// <summary>The part of the picture that one hero gets: the longest staff fits in, raised or lowered, and a sunk bow hangs below his feet.</summary>
    private const float CutWidth = 600, CutHeight = 566, BelowFeet = 80;

    /// <summary>Far from everything that other cameras see.</summary>
    private static readonly Vector3 _place = new(0, -3000, 0);

    private readonly List<Node> _heroes = [];
    private readonly Node _root;
    private readonly Camera _camera;
    private readonly RenderTexture _picture = RenderTexture.Borrow(Width, Height);

    public Podium(Node root, Camera camera)
    {
        (_root, _camera) = (root, camera);
        // The size of the interface must not change that of the heroes.
        root.SetParent(null);
        (root.Position, root.Rotation, root.LocalScale) = (_place, Quaternion.Identity, Vector3.One);
        camera.Target = _picture;
        IsShown = false;
    }

    public Texture Picture => _picture;

    public bool IsShown
    {
        set => _root.Active = _camera.Node.Active = value;
    }

    public void Clear()
    {
        foreach (Node hero in _heroes) hero.DestroyNow();
        _heroes.Clear();
    }

    public void Destroy()
    {
        Clear();
        _camera.Target = null;
        _picture.GiveBack();
        _root.DestroyNow();
    }

    /// <returns>The hero's part of the picture.</returns>
    public Area Stand(PlayerInfo player, Node point, bool isWinner)
    {
        string model = Hub.ChooseHeroData.GetHeroSkinPath(player.HeroSkinId);
        if (BResources.Load<Template>(model)?.Copy(point) is { } hero)
        {
            (hero.LocalPosition, hero.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            _heroes.Add(hero);
            hero.GetAll<Animator>().ForEach(animator => animator.SetTrigger(isWinner ? Motions.Win : Motions.Lose));
        }
        Vector3 feet = _camera.WorldToScreen(point.Position);
        return new Area((feet.X - CutWidth / 2) / Width, (feet.Y - BelowFeet) / Height, CutWidth / Width, CutHeight / Height);
    }
}
