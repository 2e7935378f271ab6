namespace Valley.Battle;

/// <summary>Rays against the colliders of the scene. Without a tree nothing is ever hit.</summary>
public static partial class CPhysics
{
    private const int SceneSize = 200000;

    private static CQuadTree? _colliders;

    public static void Init(IReadOnlyList<CCollider> colliders) =>
        _colliders = new CQuadTree(SceneSize, SceneSize, colliders);

    public static void Clear() => _colliders = null;

    public static bool Raycast(SRay sRay, int nMaxDistance = MAX_LENGHT, int layerMask = 0) =>
        Raycast(sRay, out _, nMaxDistance, layerMask);

    /// <summary>The first hit in the order of the tree, which need not be the nearest.</summary>
    public static bool Raycast(SRay sRay, out CRaycastHit hitInfo, int nMaxDistance = MAX_LENGHT, int layerMask = 0)
    {
        hitInfo = default;
        return RaycastAll(sRay, new Span<CRaycastHit>(ref hitInfo), nMaxDistance, layerMask) > 0;
    }

    /// <summary>A mask of 0 means every layer.</summary>
    public static int RaycastAll(SRay sRay, Span<CRaycastHit> results, int nMaxDistance = MAX_LENGHT, int layerMask = 0)
    {
        if (results.IsEmpty || nMaxDistance > MAX_LENGHT || _colliders is null)
        {
            return 0;
        }
        return _colliders.Raycast(sRay, nMaxDistance, results, layerMask);
    }
}
