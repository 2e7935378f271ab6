using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The emotes lie over the field: they go when one is chosen, at a press elsewhere, or when nobody wants any.</summary>
public sealed partial class Panel_Battle
{
    private const float FacesTime = 6;

    private Node _faceButton = null!;
    private float _facesLeft;

    private static BasePanel? OpenFaces => PanelManager.Inst.GetPanel(PanelId.Emotes) is { IsActive: true } open ? open : null;

    private void FindFaces()
    {
        _faceButton = _topRight.Need("btn_brow");
        OnUp(_faceButton, OnFacesClick);
    }

    private void OnFacesClick()
    {
        _facesLeft = FacesTime;
        if (OpenFaces is { } open) PanelManager.Inst.ClosePanel(open);
        else PanelManager.Inst.OpenPanel(PanelId.Emotes);
    }

    private void UpdateFaces()
    {
        if (OpenFaces is not { } open) return;
        _facesLeft -= Clock.Delta;
        if (_facesLeft <= 0 || IsPressedBeside(open.Root!)) PanelManager.Inst.ClosePanel(open);
    }

    /// <summary>The button itself closes them when it is let go.</summary>
    private bool IsPressedBeside(Node faces)
    {
        for (int i = 0; i < Input.Touches.Count; i++)
        {
            Touch touch = Input.Touches[i];
            if (touch.Phase != TouchPhase.Began) continue;
            if (HitTest.Foremost(touch.Position)?.Node is not { } pressed || !(pressed.IsBelow(faces) || pressed.IsBelow(_faceButton))) return true;
        }
        return false;
    }
}
