using Valley.Engine;

namespace Valley.Interface;

/// <summary>Gives an image another picture as soon as it plays.</summary>
public sealed class VqSpriteAnimator() : VqAnimator(1)
{
    private Image? _image;

    /// <summary>The resource path of the picture.</summary>
    public string nameTagetPrefix { get; set; } = "";

    /// <summary>That of the picture at rest.</summary>
    public string nameStartPrefix { get; set; } = "";

    public int mIndex { get; set; } = -1;

    /// <summary>The name of the picture that was there at first.</summary>
    public string? resetSprite { get; private set; }

    public override void ResetToStaticState() => Show(nameStartPrefix);

    public override void CopyTo(VqAnimator other)
    {
        base.CopyTo(other);
        if (other is VqSpriteAnimator it) (it._image, it.nameTagetPrefix, it.mIndex) = (_image, nameTagetPrefix, mIndex);
    }

    protected override void Interpolate(float[] args)
    {
        if (_image is null)
        {
            _image = Target.Get<Image>();
            resetSprite = _image?.Sprite?.Name;
        }
        Show(nameTagetPrefix);
    }

    private void Show(string path)
    {
        if (_image is null || BResources.Load<Sprite>(path) is not { } sprite) return;
        _image.Sprite = sprite;
        _image.SetNativeSize();
    }
}
