/*
 * Shows a pet that walks after its master. SetMaster ties the model to the hero: FollowMaster
 * moves it and reports changes of state to the pet, while StepBack and TowardsCamera ask for the
 * hero's condition through the functions given here. Speeds and times arrive in thousandths and
 * are converted on the way. Clear ends the reports.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>The model of a pet.</summary>
public sealed class PetView(Node? model) : IPetView
{
    private const float AsideInCrowd = 2.8f, SizeInCrowd = 0.65f;

    private readonly Animator? _animator = model?.GetAll<Animator>(includeInactive: true).FirstOrDefault();
    private readonly FollowMaster? _followComponent = model?.GetOrAdd<FollowMaster>();
    private readonly StepBack? _look = model?.GetOrAdd<StepBack>();
    private PetAvatar? _pet;
    private string _lastState = "";

    public void SetMaster(PetAvatar pet, HeroEntity hero)
    {
        if (model is null || _followComponent is null) return;
        _pet = pet;
        Sides.Paint(model, hero.Camp);
        _followComponent.SetFollow(hero.View.transform);
        _followComponent.Aside = () => Crowd.IsHere ? ElbowRoom.WayOut(hero) * AsideInCrowd : default;
        model.GetOrAdd<TowardsCamera>().Stands = () => !hero.IsDie;
        // The master's death comes first: 0 even in a crowd, otherwise 0.65 in a crowd and 1
        // outside it.
        _look?.Wanted = () => hero.IsDie ? 0 : Crowd.IsHere ? SizeInCrowd : 1;
        // Clear removes this handler by way of the remembered pet, so it has to run before another
        // pet is set.
        _followComponent.OnChangeState += pet.OnChangeState;
    }

    public void SetSpeed(int speed) => _followComponent?.SetSpeed(speed * Thousandth);

    public void SetPos(SVector3 pos, SVector3 forward)
    {
        Vector3 facing = forward.InMetres;
        _followComponent?.Join(pos.InMetres, facing);
        model?.Forward = facing;
    }

    public void SetAnimation(string state)
    {
        _lastState = state;
        _animator?.SetTrigger(state);
    }

    public void StandStill(int time)
    {
        if (_followComponent is not { } follower) return;
        follower.SetPetState(EPetState.Skill);
        Tweens.After(time * Thousandth, () => follower.SetPetState(EPetState.None), follower);
    }

    public void SetVisible(bool shown, bool inGrass)
    {
        // Stands before the return, since the bush can change while the pet stays shown.
        _look?.IsInGrass = inGrass;
        if (model is null || model.Active == shown) return;
        model.Active = shown;
        // States set while the model was hidden are taken up when it reappears.
        if (shown && _lastState.Length > 0) _animator?.SetTrigger(_lastState);
    }

    public void Clear()
    {
        if (_pet is not null) _followComponent?.OnChangeState -= _pet.OnChangeState;
        _pet = null;
    }
}
