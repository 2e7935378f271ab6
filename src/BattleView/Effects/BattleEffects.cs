/*
 * Keeps a list of the effects on display, from the pooled node that Show fetches to its return in
 * TakeBack. Show answers with an id by which Move and Hide find the effect again; an id no longer
 * listed is ignored. Move only hands the goal to a MoveToTarget or BulletObjView on the node,
 * which then travels by itself. Update must run each frame, since it ends the effects whose time
 * runs out.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>
/// Shows what the battle asks for: on units, on the ground, in flight. All of it is taken from the pool and goes back
/// there when its time is over.
/// </summary>
public sealed class BattleEffects : IBattleEffects
{
    private const float LogicStep = FrameSyncSys.LOGIC_FRAME_DELTA * Thousandth, LongestStep = 2;
    /// <summary>
    /// Ids count up from 1, so this one finds nothing when handed to Move or Hide.
    /// </summary>
    private const int NoSuchResource = -1;

    private readonly List<ShownEffect> _shown = [];
    private readonly Stack<ShownEffect> _spare = [];
    private int _lastId;

    public int Show(int resourceId, in EffectPlace place, int time)
    {
        if (BattleObjectPool.instance.GetObj(resourceId) is not { } node) return NoSuchResource;
        Put(node, place);
        // Only after Put, so that the node is already in its place when it wakes.
        node.Active = true;
        ShownEffect effect = _spare.Count > 0 ? _spare.Pop() : new ShownEffect();
        effect.Id = ++_lastId;
        effect.ResourceId = resourceId;
        effect.Node = node;
        // Milliseconds: 1500 ends it 1.5 s from now. Zero or less keeps it until Hide or Clear.
        effect.EndsAt = time > 0 ? Clock.Time + time * Thousandth : double.MaxValue;
        _shown.Add(effect);
        return effect.Id;
    }

    public void Move(int effect, in EffectPlace target, int speed)
    {
        if (Find(effect)?.Node is not { } node) return;
        if (target.On is { } unit) Chase(node, unit, target.Point, speed * Thousandth);
        else Fly(node, target.Pos.InMetres, speed * Thousandth);
    }

    public void Hide(int effect, int time = 0)
    {
        if (Find(effect) is { } shown) shown.EndsAt = Clock.Time + time * Thousandth;
        // TakeBack counts an end that equals the present as over, so the node goes back within
        // this call.
        if (time == 0) TakeBack(Clock.Time);
    }

    /// <summary>Once a rendered frame.</summary>
    public void Update() => TakeBack(Clock.Time);

    /// <summary>The battle is over.</summary>
    public void Clear() => TakeBack(double.MaxValue);

    private static void Put(Node node, in EffectPlace place)
    {
        if (place.On is { } unit)
        {
            Hang(node, unit.View, place);
        }
        else
        {
            node.PutInto(MobaGameSys.instance.ModelRoot, place.Pos.InMetres);
        }
        if (place.Forward != SVector3.zero) node.Forward = place.Forward.InMetres;
    }

    private static void Hang(Node node, BaseEntityView view, in EffectPlace place)
    {
        if (view.GetTransformByHangPoint(place.Point) is { } point)
        {
            // Under the model itself it follows the model's turns, but not those of the hang
            // point.
            if (place.TurnsWithModel && view.transform is { } model) node.PutInto(model, model.ToLocal(point.Position));
            else node.PutInto(point);
            return;
        }
        node.PutInto(view.transform ?? MobaGameSys.instance.ModelRoot);
        BDebug.Log($"[策划]: 实体模板[{view.Entity.TemplateId}] 缺失挂点 [{place.Point}]", LogType.UI);
    }

    private static void Chase(Node node, BaseEntity unit, EHangPoint point, float speed)
    {
        if ((unit.View.GetTransformByHangPoint(point) ?? unit.View.transform) is not { } goal) return;
        node.LookAt(goal.Position);
        // Fixed by the distance at this moment: 10 m at 5 m/s gives 2 s, even if the unit runs on.
        // Without speed it is 0, and the next update puts the node on the goal.
        float time = speed > 0 ? Vector3.Distance(node.Position, goal.Position) / speed : 0;
        node.GetOrAdd<MoveToTarget>().SetTarget(goal, time);
    }

    private static void Fly(Node node, Vector3 goal, float speed)
    {
        BulletObjView view = node.GetOrAdd<BulletObjView>();
        float way = Vector3.Distance(node.Position, goal);
        // What the battle moves step by step glides from one step to the next.
        if (speed <= 0) speed = way / LogicStep;
        // More than 2 m within a single logic step is a jump: Init sets the node down at the goal
        // and zeroes the speed, which ends an earlier flight.
        if (way > LongestStep && speed * LogicStep >= way)
        {
            view.Init(goal);
            return;
        }
        view.LookAtTarget(goal);
        view.SetTargetPosition(goal, speed);
    }

    private ShownEffect? Find(int id)
    {
        foreach (ShownEffect effect in _shown)
            if (effect.Id == id) return effect;
        return null;
    }

    private void TakeBack(double until)
    {
        // Backwards, because RemoveAt shifts those that follow.
        for (int i = _shown.Count - 1; i >= 0; i--)
        {
            ShownEffect effect = _shown[i];
            // Clear passes the largest double, so even effects without an end are taken back.
            if (effect.EndsAt > until) continue;
            BattleObjectPool.instance.RecycleObj(effect.ResourceId, effect.Node);
            effect.Node = null;
            _shown.RemoveAt(i);
            _spare.Push(effect);
        }
    }
}
