/*
 * Raises damage and healing numbers and emotes over the unit's head. The two number methods first
 * drop what is too small, out of view or clutter, then let FloatingNumber.Add supply a number,
 * which may be none, and choose its look by whom the blow or healing concerns. An emote takes a
 * node from the pool and gives it back after FaceTime.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Damage, healing and emotes.</summary>
public sealed partial class UnitBattleView
{
    private const int OnePoint = 1000, GreatPercent = 12;
    private const float FaceTime = 3;

    /// <summary>Points. Who heals drop by drop sees it by his bar, and the blows stay readable.</summary>
    private const int Drop = 50;

    private static readonly Vector3 _facePlace = new(0, 100, 0);

    /// <summary>In a crowd, and for the fallen who only watches, the numbers of others say nothing that their bars don't.</summary>
    private static bool IsLitter => Crowd.IsHere || InputSys.instance.MainHeroEntity is { IsDie: true };

    /// <summary>Damage is negative.</summary>
    private void ShowDamageInfo(DamageInfo damageInfo)
    {
        // A stored -2500 becomes 2500; a positive stored value turns negative and fails the
        // OnePoint test below.
        int value = -damageInfo.DamageRealValue;
        if (MobaGameSys.instance.IsChaseFrame || value < OnePoint || !CheckInView()) return;
        bool isOwn = IsMainHero || IsOfMainHero(damageInfo.Attacker);
        if (!isOwn && IsLitter) return;
        (FloatingNumber? number, int sum) = FloatingNumber.Add(BattleUIObjectPool.TEMPLATE_DAMGE, _numbers, _headUI, isOwn, value);
        // The order decides: the player's own hero also counts as isOwn, so Pain must come first.
        // Greatness is judged by the sum from Add, not by this blow alone.
        number?.Write(IsMainHero ? NumberLook.Pain : !isOwn ? NumberLook.OfOthers : IsGreat(sum) ? NumberLook.GreatBlow : NumberLook.Blow, _room);
    }

    /// <summary>Who heals in a bush is not betrayed.</summary>
    private void ShowRecoverHp(int value)
    {
        if (MobaGameSys.instance.IsChaseFrame || value < OnePoint || !IsExposed() || !CheckInView()) return;
        if (value < Drop * OnePoint || (!IsMainHero && IsLitter)) return;
        (FloatingNumber? number, _) = FloatingNumber.Add(BattleUIObjectPool.RECOVER_DAMGE, _numbers, _headUI, IsMainHero, value);
        number?.Write(IsMainHero ? NumberLook.Healing : NumberLook.HealingOfOthers, _room);
    }

    /// <summary>A turret fights for its hero.</summary>
    private static bool IsOfMainHero(BaseEntity? attacker) => InputSys.instance.MainHeroEntity is { } own
        && (attacker == own || (attacker as SummonedEntity)?.HeroMaster == own);

    /// <summary>
    /// With a limit of 3,000,000 a sum of 360,000 is just great enough. Both products are long, as
    /// sum * 100 would overflow an int above about 21 million.
    /// </summary>
    private bool IsGreat(int sum) =>
        _entity!.UnitType == EUnitType.EHero && sum * 100L >= _entity.UnitAttr.GetStored(EAttrType.HpLimit) * (long)GreatPercent;

    /// <summary>
    /// Without a field view nothing is hidden, so the unit counts as exposed.
    /// </summary>
    private bool IsExposed() => Sides.IsOwn(_entity!.Camp)
        || MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.EFieldView) is not FieldViewGameCore sight
        || sight.IsExposeCampTarget(Sides.Own, _entity);

    private void OnUseFace(int faceId, int soundId)
    {
        BattleUIObjectPool pool = BattleUIObjectPool.instance;
        if (pool.GetObj(BattleUIObjectPool.FACE_TEMPLATE) is not { } face) return;
        face.PutInto(_headUI, _facePlace);
        face.Active = true;
        Image icon = face.Need<Image>("icon");
        icon.Sprite = AnalysisInTranslate.GetResourceObj(ChooseHeroMgr.GetFaceResID(faceId)) as Sprite;
        icon.Node.LocalScale = new Vector3(0.5f);
        icon.Node.ScaleTo(1.2f, 0.5f);
        icon.Node.ScaleTo(1, 0.5f).SetDelay(0.4f);
        // Starts at 2.5 and takes 0.5, so it ends at FaceTime, when the node goes back; change
        // them together.
        face.ScaleTo(0.2f, 0.5f).SetDelay(2.5f);
        Tweens.After(FaceTime, () => pool.RecycleObj(BattleUIObjectPool.FACE_TEMPLATE, face), face);
        if (CheckInView()) ChooseHeroMgr.AudioClip(soundId, Music.Public_LineResource, sourceTransform: _entity!.View.transform);
    }
}
