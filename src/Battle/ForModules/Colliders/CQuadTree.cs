/*
 * Finds ray hits without testing every collider. The constructor files each collider once, by its
 * place at that time, in the deepest square that holds it whole, and creates only the children
 * needed on the way. Raycast normalizes the direction, and Search then descends into the squares
 * that the ray meets, testing a region's own colliders before those of its children.
 */
namespace Valley.Battle;

/// <summary>Colliders sorted by their place on the ground, so that a ray looks only at those on its way.</summary>
public sealed class CQuadTree
{
    /// <summary>
    /// A scene of 200000 gets a root of 256000, and eight halvings bring that down to 1000.
    /// </summary>
    private const int MaxLayer = 8;

    private readonly CQuadRegion _root;

    public CQuadTree(int nWidth, int nHeight, IReadOnlyList<CCollider> colliders)
    {
        _root = new(SVector3.zero, GetPower(nWidth / 1000) * 1000, GetPower(nHeight / 1000) * 1000);
        foreach (CCollider collider in colliders)
        {
            AddCollider(collider);
        }
    }

    /// <summary>The smallest of 2, 4, 8 … that is not below the value.</summary>
    public static int GetPower(int nValue)
    {
        // Starting at 2, a value of 1 gives 2 and 200 gives 256.
        int power = 2;
        while (power < nValue)
        {
            power *= 2;
        }
        return power;
    }

    /// <summary>Fills the results in the order of the tree, not of the distance, and gives their number.</summary>
    public int Raycast(SRay ray, int nMaxDistance, Span<CRaycastHit> results, int layerMask)
    {
        // The colliders expect a direction of length 1000. The ray is a copy, so the caller's
        // stays as it was.
        ray.direction.Normalize();
        return Search(_root, ray, nMaxDistance, results, layerMask);
    }

    private void AddCollider(CCollider collider)
    {
        CQuadRegion region = _root;
        for (int layer = 1; layer <= MaxLayer && region.nWidth > 1 && region.nHeight > 1; layer++)
        {
            int child = FindChildAround(region, collider);
            // A collider that lies across a border fits no child and stays in this region, where
            // it is tested whenever the ray meets the region.
            if (child < 0)
            {
                break;
            }
            region = region.GetOrCreateChild(child);
        }
        region.lstCollider.Add(collider);
    }

    private static int FindChildAround(CQuadRegion region, CCollider collider)
    {
        for (int i = 0; i < CQuadRegion.ChildCount; i++)
        {
            // A child is half as wide as its region, so its half width is a quarter of the
            // region's.
            if (collider.CheckAabb(region.ChildCenter(i), region.nWidth / 4, region.nHeight / 4) == ECoverage.Whole)
            {
                return i;
            }
        }
        return -1;
    }

    private static int Search(CQuadRegion region, SRay ray, int maxDistance, Span<CRaycastHit> results, int layerMask)
    {
        int count = 0;
        if (!Meets(region, ray, maxDistance))
        {
            return count;
        }
        foreach (CCollider collider in region.lstCollider)
        {
            if (IsWanted(collider, layerMask)
                && collider.Raycast(ray.origin, ray.direction, maxDistance, out SVector3 point, out SVector3 normal))
            {
                results[count++] = new(collider, (point - ray.origin).magnitude, point, normal);
                // The length of the span is the limit on hits; going on would write past its end.
                if (count == results.Length)
                {
                    return count;
                }
            }
        }
        for (int i = 0; i < CQuadRegion.ChildCount && count < results.Length; i++)
        {
            if (region.GetChild(i) is { } child)
            {
                // The child counts from 0, so it gets only the free rest of the span. The loop
                // condition keeps that rest from being empty, which the first write relies on.
                count += Search(child, ray, maxDistance, results[count..], layerMask);
            }
        }
        return count;
    }

    private static bool Meets(CQuadRegion region, SRay ray, int maxDistance)
    {
        int halfWidth = region.nWidth / 2;
        int halfHeight = region.nHeight / 2;
        // An origin inside the square is enough; otherwise the line must reach it within the
        // distance, and a negative result means that it does not.
        return CPhysics.CheckAabbAndPos(region.sCenter, halfWidth, halfHeight, ray.origin)
            || CPhysics.CheckAabbAndLine(region.sCenter, halfWidth, halfHeight, ray.origin, ray.direction, maxDistance) >= 0;
    }

    /// <summary>
    /// Layer 3 answers to the mask value 8. A mask of 0 or below lets all layers through.
    /// </summary>
    private static bool IsWanted(CCollider collider, int layerMask) =>
        collider.IsActive && (layerMask <= 0 || (layerMask & (1 << collider.Layer)) != 0);
}
