using System.Numerics;

namespace Valley.Art;

/// <summary>
/// A spot of the valley at nightfall that lies behind a window of the lobby, so that one knows by it where one is. The
/// viewer stands at -z and looks ahead. Lists and panels lie on it: what tells the place belongs beside and above them.
/// </summary>
public abstract class Place
{
    /// <summary>Every place that is always alike; a new one is a new class.</summary>
    public static IReadOnlyList<Place> All { get; } =
        [.. typeof(Place).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Place)) && type.GetConstructor(Type.EmptyTypes) is not null).OrderBy(type => type.Name, StringComparer.Ordinal).Select(type => (Place)Activator.CreateInstance(type)!)];

    /// <summary>Its picture is "Picture/place-" and this.</summary>
    public string Name => GetType().Name.ToLowerInvariant();

    public virtual Vector3 LookAt => new(0, 2.4f, 5);

    public virtual float Distance => 14;

    /// <summary>How much higher than what he looks at the viewer stands.</summary>
    public virtual float Lift => 0.8f;

    /// <summary>The vertical angle of the view.</summary>
    public virtual float View => 36;

    /// <summary>The sky, above and at the horizon. What is far away takes the colour of the horizon.</summary>
    public virtual (uint Top, uint Bottom) Sky => (0x121C50, 0x3A4C98);

    /// <summary>What evening leaves of the daylight: white would be day.</summary>
    public virtual uint Evening => 0x2C3668;

    /// <summary>Lanterns, fires, windows.</summary>
    public virtual IReadOnlyList<Lamp> Lamps => [];

    public virtual IReadOnlyList<Actor> Actors => [];

    public abstract IEnumerable<ShapeBuilder> Build();
}
