using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>What stands between the camera and its node thins out. Whoever is hidden keeps nothing free, and so gives nothing away.</summary>
public sealed class KeptInSight : Behaviour
{
    /// <summary>At once: a battle has no more heroes.</summary>
    public const int Most = 6;

    /// <summary>From the feet to the middle of a hero, in metres.</summary>
    private const float Middle = 1;

    private static readonly List<KeptInSight> _all = [];

    public static ReadOnlySpan<KeptInSight> All => CollectionsMarshal.AsSpan(_all);

    /// <summary>How much of the node is there to be seen, from 0 to 1.</summary>
    [NotSaved] public float Share { get; set; } = 1;

    /// <summary>Puts the middle of each and his share into the list, and fills it up with nobody.</summary>
    internal static void List(Span<Vector4> places)
    {
        places.Clear();
        for (int i = 0; i < Math.Min(_all.Count, places.Length); i++)
            places[i] = new Vector4(_all[i].Node.Position + Vector3.UnitY * Middle, _all[i].Share);
    }

    protected internal override void OnEnabled() => _all.Add(this);

    protected internal override void OnDisabled() => _all.Remove(this);
}
