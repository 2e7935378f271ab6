using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Two who fight are seen together, and the larger the closer they are.</summary>
public sealed partial class ChaseCamera
{
    /// <summary>Metres that are seen beyond each of the two: to the side, and towards the panels above and below.</summary>
    private const float BesideThem = 5, AboveThem = 4.2f;

    /// <summary>Whoever is followed never gets further from the middle of the picture.</summary>
    private const float MostShift = 3.5f;

    /// <summary>They stand below the middle of the picture, because bars and messages lie above them.</summary>
    private const float HeadRoom = 1.2f;

    private const float EaseTime = 0.45f;

    private Vector3 _shift;
    private float _halfHeight;

    /// <summary>Whom the followed one fights, as long as he is seen.</summary>
    [NotSaved] public Node? Rival { get; set; }

    /// <summary>Half the height of the view when both stand side by side; 0 where it never changes.</summary>
    [NotSaved] public float ClosestView { get; set; }

    public bool IsFollowing(Node? target) => target is not null && _followed == target;

    private void ComeCloser(Node rig, Camera camera)
    {
        Vector3 way = Exists(Rival) ? Rival.Position - _near : Vector3.Zero;
        float goal = CameraOrthoSize;
        if (way != Vector3.Zero)
        {
            Vector3 seen = Vector3.Abs(Vector3.Transform(way, Quaternion.Inverse(camera.Node.Rotation))) / 2;
            goal = Math.Clamp(Math.Max((seen.X + BesideThem) / Screen.Aspect, seen.Y + AboveThem), ClosestView, CameraOrthoSize);
        }
        Vector3 shift = way / 2;
        if (shift.Length() > MostShift) shift *= MostShift / shift.Length();
        shift += rig.Forward * HeadRoom;
        float share = 1 - MathF.Exp(-Clock.Delta / EaseTime);
        _shift = Vector3.Lerp(_shift, shift, share);
        _halfHeight = float.Lerp(_halfHeight, goal, share);
    }
}
