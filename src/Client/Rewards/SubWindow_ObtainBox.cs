/*
 * Plays a chest's opening as a function of elapsed time. OpenUI reads the chest from the owner's
 * cache and starts a tween; each step passes its seconds to Pose, which asks ChestOpening for the
 * pose and writes it to the picture, flash and burst. Init must run first, as heights are added to
 * the place it records.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The chest whose contents come next: it drops onto its stand, shakes and opens.</summary>
public sealed class SubWindow_ObtainBox(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    private const int BoxOpens = 30001;

    [TransformPath("txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("img_Box")] private readonly Image _boxImage = null!;
    [TransformPath("burst")] private readonly Node _burst = null!;
    [TransformPath("flash")] private readonly Image _flash = null!;

    private Vector2 _place;
    private float _seconds;

    public override void Init()
    {
        base.Init();
        // Recorded before a pose moves the picture. Read again later, it could include a pose's
        // height, and the chest would drift.
        _place = _boxImage.Rect.AnchoredPosition;
    }

    public override void Close()
    {
        Tweens.Kill(this);
        base.Close();
    }

    protected override void OpenUI()
    {
        ItemConfig box = praent.cache!.boxInfo!;
        AnalysisInTranslate.SetText(_nameText, box.nameID);
        ChestPictures pictures = ChestPictures.Of(box.id);
        praent.Stand.Take(pictures.Open);
        Tweens.Kill(this);
        Pose(pictures, 0);
        // The end value equals the duration and the ease is linear, so the value tweened is the
        // seconds since the start.
        Tweens.To(this, () => _seconds, seconds => Pose(pictures, seconds), ChestOpening.Length, ChestOpening.Length).SetEase(Ease.Linear).InRealTime();
        PlaySound(BoxOpens);
    }

    private void Pose(ChestPictures pictures, float seconds)
    {
        _seconds = seconds;
        ChestOpening pose = ChestOpening.At(seconds);
        _boxImage.Sprite = pose.IsOpen ? pictures.Open : pictures.Closed;
        _boxImage.Rect.AnchoredPosition = _place + new Vector2(0, pose.Height);
        _boxImage.Node.LocalScale = new(pose.Width, pose.Tallness, 1);
        _boxImage.Node.LocalEuler = new(0, 0, pose.Turn);
        _flash.Color = Color.White.WithAlpha(pose.Flash);
        _burst.LocalScale = new(pose.Light, pose.Light, 1);
    }
}
