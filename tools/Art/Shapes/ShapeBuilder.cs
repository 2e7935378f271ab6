using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// Builds low-poly models from code. <see cref="At"/>, <see cref="Turn"/> and <see cref="Stretch(float)"/> place the
/// next shape only; <see cref="Group"/> keeps a place for everything inside its using block, and ends what was shaded or
/// moved by the wind there. x runs to the right of the model, y up, z ahead.
/// </summary>
public sealed partial class ShapeBuilder(int seed = 1)
{
    private readonly Stack<(Matrix4x4 Place, Weather Weather)> _groups = new();
    private readonly Random _random = new(seed);
    private Matrix4x4 _group = Matrix4x4.Identity, _next = Matrix4x4.Identity;
    private Vector3 _color = Vector3.One;
    private Weather _weather = new(0, 0, 1, float.MaxValue);
    private float _glow;
    private bool _takesSideColor;

    /// <summary>What the next shapes hang on.</summary>
    public Bone Bone { get; set; }

    public float Between(float low, float high) => low + (high - low) * _random.NextSingle();

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[_random.Next(choices.Length)];

    public ShapeBuilder Paint(uint rgb, float glow = 0) => Paint(Palette.Rgb(rgb), glow);

    public ShapeBuilder Paint(Vector3 rgb, float glow = 0)
    {
        (_color, _glow, _takesSideColor) = (rgb, glow, false);
        return this;
    }

    public ShapeBuilder Paint(Color color, float glow = 0) => Paint(new Vector3(color.R, color.G, color.B), glow);

    /// <summary>Blue, red or the neutral colour is filled in when the model is drawn: one mesh serves both sides.</summary>
    public ShapeBuilder PaintSide(float brightness = 1, float glow = 0)
    {
        (_color, _glow, _takesSideColor) = (new Vector3(brightness * 0.8f), glow, true);
        return this;
    }

    /// <summary>Darkens towards the ground: costs nothing and roots a model where it stands.</summary>
    public ShapeBuilder Shade(float from, float height, float darkest)
    {
        _weather = _weather with { ShadeFrom = from, ShadeHeight = height, Darkest = darkest };
        return this;
    }

    public ShapeBuilder NoShade() => Shade(0, 0, 1);

    /// <summary>From this height on, what comes next is moved by the wind.</summary>
    public ShapeBuilder Sway(float from)
    {
        _weather = _weather with { SwaysFrom = from };
        return this;
    }

    public ShapeBuilder NoSway() => Sway(float.MaxValue);

    public ShapeBuilder At(float x, float y, float z) => Place(Matrix4x4.CreateTranslation(x, y, z));

    public ShapeBuilder At(Vector3 place) => Place(Matrix4x4.CreateTranslation(place));

    /// <summary>Degrees, about z first, then x, then y.</summary>
    public ShapeBuilder Turn(float aboutX, float aboutY, float aboutZ) =>
        Place(Matrix4x4.CreateFromQuaternion(Angles.FromEuler(new Vector3(aboutX, aboutY, aboutZ))));

    public ShapeBuilder Stretch(float x, float y, float z) => Place(Matrix4x4.CreateScale(x, y, z));

    public ShapeBuilder Stretch(float all) => Stretch(all, all, all);

    public GroupEnd Group()
    {
        _groups.Push((_group, _weather));
        _group = _next * _group;
        _next = Matrix4x4.Identity;
        return new GroupEnd(this);
    }

    public readonly struct GroupEnd(ShapeBuilder owner) : IDisposable
    {
        public void Dispose() => (owner._group, owner._weather) = owner._groups.Pop();
    }

    /// <summary>What <see cref="Shade"/> and <see cref="Sway"/> have set.</summary>
    private readonly record struct Weather(float ShadeFrom, float ShadeHeight, float Darkest, float SwaysFrom);

    private ShapeBuilder Place(in Matrix4x4 step)
    {
        _next = step * _next;
        return this;
    }

    private ShapeBuilder Done()
    {
        _next = Matrix4x4.Identity;
        return this;
    }
}
