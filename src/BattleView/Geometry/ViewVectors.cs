using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

/// <summary>The hand-over between the whole numbers of the battle and the metres of the scene.</summary>
public static partial class ViewVectors
{
    /// <summary>The battle counts in millimetres, in milliseconds and in thousandths.</summary>
    public const float Thousandth = 0.001f;

    extension(SVector3 vector)
    {
        /// <summary>A place or direction of the battle in the scene.</summary>
        public Vector3 InMetres => vector.ToViewVector(Thousandth);

        /// <summary>With 0.001, millimetres become metres.</summary>
        public Vector3 ToViewVector(float fScale) => new(vector.x * fScale, vector.y * fScale, vector.z * fScale);
    }
}
