using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

/// <summary>The hand-over between the whole numbers of the battle and the metres of the scene.</summary>
public static partial class ViewVectors
{
    extension(SVector3 vector)
    {
        /// <summary>With 0.001, millimetres become metres.</summary>
        public Vector3 ToViewVector(float fScale) => new(vector.x * fScale, vector.y * fScale, vector.z * fScale);
    }
}
