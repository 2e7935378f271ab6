using System.Numerics;

namespace Valley.Engine;

public enum ImageType { Simple, Sliced, Filled }

public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>Shows a sprite, or its plain colour without one.</summary>
public partial class Image : Graphic, IMeasured
{
    private Sprite? _sprite;
    private ImageType _type;
    private FillMethod _fillMethod;
    private bool _fillReversed;
    private float _fill = 1;

    public Sprite? Sprite
    {
        get => _sprite;
        set => ChangeSize(ref _sprite, value);
    }

    public ImageType Type
    {
        get => _type;
        set => Change(ref _type, value);
    }

    /// <summary>How much of a filled image is shown, from 0 to 1.</summary>
    public float Fill
    {
        get => _fill;
        set => Change(ref _fill, Math.Clamp(value, 0, 1));
    }

    /// <summary>From the left, from below, or clockwise from the top.</summary>
    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Change(ref _fillMethod, value);
    }

    /// <summary>From the other end, or against the clock.</summary>
    public bool FillReversed
    {
        get => _fillReversed;
        set => Change(ref _fillReversed, value);
    }

    protected internal override Texture? MainTexture => _sprite?.Texture;

    internal override Area PictureArea => _sprite?.Area ?? default;

    /// <summary>A frame is stretched where it may have a single pixel.</summary>
    internal override float PictureDensity
    {
        get
        {
            if (_sprite is null || _type == ImageType.Sliced) return 0;
            Vector2 density = _sprite.Area.Size / ShownArea.Size;
            return MathF.Min(density.X, density.Y);
        }
    }

    public Vector2 PreferredSize => _sprite?.Size ?? Vector2.Zero;

    /// <summary>Takes on the size of the sprite.</summary>
    public void SetNativeSize()
    {
        if (_sprite is not null) Rect.SetSize(_sprite.Size);
    }
}
