/*
 * Carries one ray hit; the default value has no collider.
 */
namespace Valley.Battle;

public readonly record struct CRaycastHit(CCollider? collider, int distance, SVector3 point, SVector3 normal);
