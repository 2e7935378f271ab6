using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>
/// The picture of one unit. It gets places, directions and states from the battle and makes the model follow them
/// smoothly; it never answers back.
/// </summary>
public partial class BaseEntityView : IEntityView
{
    private readonly Dictionary<EHangPoint, Node> _hangPoints = [];
    private string _lastState = "";
    private Node? _transform;
    private HitFlash? _flash;
    private bool _isDestroyed;

    /// <param name="model">The root of the unit's model; without one the view keeps its records and shows nothing.</param>
    public BaseEntityView(Node? model)
    {
        _transform = model;
        if (model is null) return;
        animator = model.GetAll<Animator>(includeInactive: true).FirstOrDefault();
        AddHangPoint(EHangPoint.EHeadPoint, "HeadPoint");
        AddHangPoint(EHangPoint.EBeHitPoint, "HitPoint");
        AddHangPoint(EHangPoint.EFootPoint, "FootPoint");
        AddHangPoint(EHangPoint.EBone1Point, "BonePoint1");
        AddHangPoint(EHangPoint.EBone2Point, "BonePoint2");
    }

    public BaseEntity Entity => m_cEntity;

    /// <summary>The root of the model.</summary>
    public Node? transform => _transform;

    /// <summary>Metres.</summary>
    public float NormalAtkRange { get; private set; } = 1;

    protected Animator? animator { get; private set; }

    protected BaseEntity m_cEntity { get; private set; } = null!;

    /// <summary>The unit is complete. Before that it only tells where it stands and what it does, and knows neither its strength nor its skin.</summary>
    public virtual void BindEntity(BaseEntity unit)
    {
        m_cEntity = unit;
        MobaGameSys.instance.SignalSet.OnEndChaseFrameSignal.AddListener(OnEndChaseFrame);
        if (_transform is null) return;
        Sides.Paint(_transform, unit.Camp);
        _flash = CreateFlash(_transform);
        unit.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
    }

    public virtual void SetAnimation(string state)
    {
        if (animator is null) return;
        if (_lastState.Length > 0) animator.ResetTrigger(_lastState);
        animator.SetTrigger(state);
        _lastState = state;
    }

    public void SetParameters(string name, int thousandths) => animator?.SetFloat(name, thousandths * Thousandth);

    /// <summary>A model that comes back begins with its idle motion: it is told again what it does.</summary>
    public virtual void SetVisible(bool shown, bool inGrass)
    {
        if (_transform is null || _transform.Active == shown) return;
        _transform.Active = shown;
        if (shown && _lastState.Length > 0) animator?.SetTrigger(_lastState);
    }

    public virtual void SetAtkRange(int radius, bool shown) => NormalAtkRange = radius * Thousandth;

    public Node? GetTransformByHangPoint(EHangPoint eHangPoint) => _hangPoints.GetValueOrDefault(eHangPoint);

    /// <summary>Once a rendered frame.</summary>
    public virtual void Update()
    {
        if (_isDestroyed) return;
        UpdateMove();
        UpdateRotate();
        _flash?.Update();
    }

    /// <summary>The battle is over; the model stays where it is until its scene goes.</summary>
    public virtual void Clear()
    {
        MobaGameSys.instance.SignalSet.OnEndChaseFrameSignal.RemoveListener(OnEndChaseFrame);
        m_cEntity?.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);
        _isDestroyed = true;
        animator = null;
        _transform = null;
        _hangPoints.Clear();
    }

    private protected virtual HitFlash CreateFlash(Node model) => new(model);

    private void OnBeHurt(DamageInfo damage) => _flash?.Begin();

    private void AddHangPoint(EHangPoint point, string child)
    {
        if (_transform!.Find(child) is { } node) _hangPoints.Add(point, node);
    }

    /// <summary>The model stood still while the battle caught up: now it stands where the unit is.</summary>
    private void OnEndChaseFrame()
    {
        SetPosition(m_cEntity.LogicPos);
        SetForward(m_cEntity.LogicForward, true);
    }
}
