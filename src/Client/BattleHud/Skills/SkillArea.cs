using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Draws reach and shape of the aimed skill on the ground around the hero. Lengths are metres.</summary>
[FrameOrder(0, late: -80)]
public sealed partial class SkillArea : Behaviour
{
    /// <summary>The root of the hero's model.</summary>
    [NotSaved] public Node? player { get; set; }

    [NotSaved] public SkillAreaType areaType { get; set; }

    /// <summary>"Up" on the stick is where this camera's rig looks.</summary>
    public Camera? sceneCamera { get; set; }

    /// <summary>The aim: x right, z up on the screen, in units of the stick.</summary>
    [NotSaved] public Vector3 deltaVec { get; set; }

    /// <summary>How long the aim is that reaches to the rim.</summary>
    [NotSaved] public float StickRadius { get; set; } = 1;

    public float outerRadius { get; set; } = 6;
    public float innerRadius { get; set; } = 2;
    public float cubeWidth { get; set; } = 2;
    public int angle { get; set; } = 60;

    [NotSaved] public bool isPressed { get; private set; }

    public void OnJoystickDownEvent()
    {
        isPressed = true;
        CreateSkillArea();
        UpdateElement();
    }

    public void OnJoystickMoveEvent(Vector2 deltaVec) => this.deltaVec = new Vector3(deltaVec.X, 0, deltaVec.Y);

    public void OnJoystickUpEvent()
    {
        isPressed = false;
        HideElements();
    }

    /// <summary>The aim that leads to what lies under a pixel.</summary>
    public Vector2 FindAim(Vector2 pixel)
    {
        if (player is null || sceneCamera is null) return Vector2.Zero;
        Ray sight = sceneCamera.ScreenToRay(pixel / Screen.Size * sceneCamera.PixelSize);
        if (!sight.TryHit(player.Position, Vector3.UnitY, out Vector3 ground)) return Vector2.Zero;
        Vector3 aim = Vector3.Transform(ground - player.Position, Quaternion.Inverse(CameraTurn)) * (StickRadius / outerRadius);
        return new Vector2(aim.X, aim.Z);
    }

    /// <summary>After the hero's model has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (isPressed) UpdateElement();
    }

    private void CreateSkillArea()
    {
        foreach (SkillAreaElement element in ElementsOf(areaType)) CreateElement(element);
    }

    private void UpdateElement()
    {
        switch (areaType)
        {
            case SkillAreaType.OuterCircle_InnerCube:
                UpdateElementPosition(SkillAreaElement.Cube);
                break;
            case SkillAreaType.Para_Curve:
                UpdateElementPosition(SkillAreaElement.ParaCurve);
                UpdateElementPosition(SkillAreaElement.InnerCircle);
                break;
            case SkillAreaType.OuterCircle_InnerSector:
                UpdateElementPosition(SkillAreaElement.Sector);
                break;
            case SkillAreaType.OuterCircle_InnerCircle:
                UpdateElementPosition(SkillAreaElement.InnerCircle);
                break;
        }
    }

    private void UpdateElementPosition(SkillAreaElement element)
    {
        if (player is null || GetElement(element) is not { } node) return;
        switch (element)
        {
            case SkillAreaElement.Cube or SkillAreaElement.Sector:
                node.LookAt(GetCubeSectorLookAt());
                break;
            case SkillAreaElement.InnerCircle:
                node.Position = GetCirclePosition(outerRadius);
                break;
            case SkillAreaElement.ParaCurve:
                node.Get<ParaCurve>()?.ShowCurve(player.Position, GetCirclePosition(outerRadius));
                break;
        }
        node.Active = true;
    }

    /// <summary>The aimed point: the rim of the stick is the rim of the reach.</summary>
    private Vector3 GetCirclePosition(float dist)
    {
        if (deltaVec == Vector3.Zero) return player!.Position;
        Vector3 way = Vector3.Normalize(deltaVec) * (deltaVec.Length() / StickRadius * dist);
        return player!.Position + Vector3.Transform(way, CameraTurn);
    }

    private Vector3 GetCubeSectorLookAt() => player!.Position + Vector3.Transform(deltaVec, CameraTurn);

    private Quaternion CameraTurn =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, (sceneCamera?.Node.Parent?.Euler.Y ?? 0) * Angles.ToRadians);
}
