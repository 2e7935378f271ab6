/*
 * Answers the unit's OnUseFaceSignal, subscribed to in the constructor, by hanging a pooled
 * picture on the head, animating it on timers and handing it back to the same pool.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The emotes over a head, with their sounds.</summary>
internal sealed class HeadFaces
{
    private const float FaceTime = 3;

    private static readonly Vector3 _facePlace = new(0, 100, 0);

    private readonly BaseEntity _unit;
    private readonly Node _head;
    private readonly HeadPlace _place;

    public HeadFaces(BaseEntity unit, Node head, HeadPlace place, BattleListeners listeners)
    {
        (_unit, _head, _place) = (unit, head, place);
        listeners.Add(unit.SignalSet.OnUseFaceSignal, OnUseFace);
    }

    /// <summary>Whoever lies in a bush is not betrayed.</summary>
    private void OnUseFace(int faceId, int soundId)
    {
        if (!_unit.IsModelShown) return;
        BattleUIObjectPool pool = BattleUIObjectPool.instance;
        // With no picture to be had, the sound is skipped too.
        if (pool.GetObj(BattleUIObjectPool.FACE_TEMPLATE) is not { } face) return;
        face.PutInto(_head, _facePlace);
        face.Active = true;
        Image icon = face.Need<Image>("icon");
        icon.Sprite = AnalysisInTranslate.GetResourceObj(ChooseHeroMgr.GetFaceResID(faceId)) as Sprite;
        // A reused icon still has the scale its last showing ended with, so each starts again at
        // half size.
        icon.Node.LocalScale = new Vector3(0.5f);
        icon.Node.ScaleTo(1.2f, 0.5f);
        icon.Node.ScaleTo(1, 0.5f).SetDelay(0.4f);
        face.ScaleTo(0.2f, 0.5f).SetDelay(2.5f);
        // The shrinking ends at 2.5 + 0.5 = 3 seconds, just when the picture goes back; a shorter
        // FaceTime would cut it off.
        Tweens.After(FaceTime, () => pool.RecycleObj(BattleUIObjectPool.FACE_TEMPLATE, face), face);
        if (_place.IsInView) ChooseHeroMgr.AudioClip(soundId, Music.Public_LineResource, sourceTransform: _unit.View.transform);
    }
}
