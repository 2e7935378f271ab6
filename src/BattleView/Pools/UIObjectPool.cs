/*
 * Parks nodes switched off below the canvas, with their old offset set to zero.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

public sealed class UIObjectPool() : NodePool("Canvas/UIPool")
{
    protected override void Reset(Node it)
    {
        it.Active = false;
        it.SetParent(Root);
        it.LocalPosition = Vector3.Zero;
    }
}
