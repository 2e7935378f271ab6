using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>
/// How the camera shows a duel. Before the fight one sees the whole field; then both who fight, and the larger the closer they are.
/// </summary>
/// <param name="halfHeight">Half the height of the widest view of the fight. Metres, as the camera sees them.</param>
public sealed class DuelView(float halfHeight)
{
    /// <summary>Metres that are seen beyond each of the two: to the side, and towards the panels above and below.</summary>
    private const float BesideThem = 5, AboveThem = 4.2f;

    /// <summary>Whoever is followed never gets further from the middle of the picture.</summary>
    private const float MostShift = 5.5f;

    /// <summary>They stand below the middle of the picture, because bars and messages lie above them.</summary>
    private const float HeadRoom = 1.2f;

    private const float EaseTime = 0.45f;

    /// <summary>Between the view of the whole field and the one of the fight.</summary>
    private const float ApproachTime = 0.9f;

    /// <summary>So much flatter, in degrees, the whole field lies there like a stage before its sky.</summary>
    private const float Tilt = 13;

    private Vector3 _shift;
    private float _shown = halfHeight, _overview;
    private bool _isLookingOver;

    public float HalfHeight { get; } = halfHeight;

    /// <summary>The same while both stand side by side.</summary>
    public float ClosestView { get; init; }

    /// <summary>How far the camera goes from the middle of the field to either side.</summary>
    public float Reach { get; init; } = float.MaxValue;

    /// <summary>Metres to either side of the middle that one sees of the whole field.</summary>
    public float Overview { get; init; }

    /// <summary>Whom the followed one fights, as long as he is seen.</summary>
    public Node? Rival { get; set; }

    public void Begin() => (_isLookingOver, _overview) = (true, 1);

    /// <summary>Shows the whole field instead of the fighters.</summary>
    public void LookOver(bool isWanted) => _isLookingOver = isWanted;

    public Vector3 Within(Vector3 place) => place with { X = Math.Clamp(place.X, -Reach, Reach) };

    /// <summary>Once a picture.</summary>
    /// <param name="followed">Where the camera would be if there were only him.</param>
    /// <param name="hero">Where he is: further out than the camera goes, he must still be seen.</param>
    public void Show(Node rig, Camera camera, Vector3 followed, Vector3 hero)
    {
        ComeCloser(followed, hero, rig.Forward, camera.Node.Rotation);
        _overview = Clock.Approach(_overview, _isLookingOver ? 1 : 0, ApproachTime);
        float share = _overview * _overview * (3 - 2 * _overview);
        rig.Position = Vector3.Lerp(Within(followed + _shift), Vector3.Zero, share);
        camera.Node.Parent?.LocalRotation = Angles.FromEuler(new Vector3(-Tilt * share, 0, 0));
        camera.OrthographicSize = float.Lerp(_shown, Math.Max(HalfHeight, Overview / Screen.Aspect), share);
    }

    private void ComeCloser(Vector3 followed, Vector3 hero, Vector3 ahead, Quaternion eye)
    {
        Vector3 way = EngineObject.Exists(Rival) ? Rival.Position - followed : Vector3.Zero, shift = way / 2;
        if (shift.Length() > MostShift) shift *= MostShift / shift.Length();
        float goal = HalfHeight;
        if (way != Vector3.Zero)
        {
            Vector3 middle = Within(followed + shift), farthest = Vector3.Max(SeenFrom(middle, followed + way, eye), SeenFrom(middle, hero, eye));
            goal = Math.Clamp(Math.Max((farthest.X + BesideThem) / Screen.Aspect, farthest.Y + AboveThem), ClosestView, HalfHeight);
        }
        float share = Clock.Ease(EaseTime);
        _shift = Vector3.Lerp(_shift, shift + ahead * HeadRoom, share);
        _shown = float.Lerp(_shown, goal, share);
    }

    /// <summary>How far from the middle of the picture a place is: to the side, and up or down.</summary>
    private static Vector3 SeenFrom(Vector3 middle, Vector3 place, Quaternion eye) => Vector3.Abs(Vector3.Transform(place - middle, Quaternion.Inverse(eye)));
}
