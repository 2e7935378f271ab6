using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

public static class SceneColliders
{
    extension(CPhysics)
    {
        /// <summary>From now on rays meet what stands below "SceneRoot"; what comes later is not found.</summary>
        public static void Init()
        {
            if (Scenes.Find("SceneRoot") is not { } root) return;
            List<CCollider> colliders = [];
            foreach (ColliderObject found in root.GetAll<ColliderObject>(includeInactive: true))
            {
                found.UpdateCollider();
                colliders.Add(found.Collider);
            }
            CPhysics.Init(colliders);
        }
    }
}
