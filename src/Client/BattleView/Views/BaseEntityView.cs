using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The picture of one unit. It gets places, directions and states from the battle and makes the model follow them
/// smoothly; it never answers back.
/// </summary>
public partial class BaseEntityView : IEntityView
{
    protected const float ToMetres = 0.001f;

    private readonly Dictionary<EHangPoint, Node> m_dic = [];
    private string lastState = "";
    private Node? m_cTransform;
    private HitFlash? _flash;
    private bool m_bIsDestroy;

    /// <param name="model">The root of the unit's model; without one the view keeps its records and shows nothing.</param>
    public BaseEntityView(Node? model)
    {
        m_cTransform = model;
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
    public Node? transform => m_cTransform;

    /// <summary>Metres.</summary>
    public float NormalAtkRange { get; private set; } = 1;

    protected Animator? animator { get; private set; }

    protected BaseEntity m_cEntity { get; private set; } = null!;

    public virtual void BindEntity(BaseEntity unit)
    {
        m_cEntity = unit;
        MobaGameSys.instance.SignalSet.OnEndChaseFrameSignal.AddListener(OnEndChaseFrame);
        if (m_cTransform is null) return;
        Sides.Paint(m_cTransform, unit.Camp);
        _flash = new HitFlash(m_cTransform);
        unit.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
    }

    public virtual void SetAnimation(string state)
    {
        if (animator is null) return;
        if (lastState.Length > 0) animator.ResetTrigger(lastState);
        animator.SetTrigger(state);
        lastState = state;
    }

    public void SetParameters(string name, int thousandths) => animator?.SetFloat(name, thousandths * ToMetres);

    /// <summary>A model that comes back begins with its idle motion: it is told again what it does.</summary>
    public virtual void SetVisible(bool shown, bool inGrass)
    {
        if (m_cTransform is null || m_cTransform.Active == shown) return;
        m_cTransform.Active = shown;
        if (shown && lastState.Length > 0) animator?.SetTrigger(lastState);
    }

    public void SetAtkRange(int radius, bool shown)
    {
        NormalAtkRange = radius * ToMetres;
        if (shown) ShowAtkRange();
        else HideAtkRange();
    }

    public Node? GetTransformByHangPoint(EHangPoint eHangPoint) => m_dic.GetValueOrDefault(eHangPoint);

    /// <summary>Once a rendered frame.</summary>
    public virtual void Update()
    {
        if (m_bIsDestroy) return;
        UpdateMove();
        UpdateRotate();
        _flash?.Update();
    }

    /// <summary>The battle is over; the model stays where it is until its scene goes.</summary>
    public virtual void Clear()
    {
        MobaGameSys.instance.SignalSet.OnEndChaseFrameSignal.RemoveListener(OnEndChaseFrame);
        m_cEntity?.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);
        m_bIsDestroy = true;
        animator = null;
        m_cTransform = null;
        m_dic.Clear();
    }

    protected virtual void ShowAtkRange()
    {
    }

    protected virtual void HideAtkRange()
    {
    }

    private void OnBeHurt(DamageInfo damage) => _flash?.Begin();

    private void AddHangPoint(EHangPoint point, string child)
    {
        if (m_cTransform!.Find(child) is { } node) m_dic.Add(point, node);
    }

    /// <summary>The model stood still while the battle caught up: now it stands where the unit is.</summary>
    private void OnEndChaseFrame()
    {
        SetPosition(m_cEntity.LogicPos);
        SetForward(m_cEntity.LogicForward, true);
    }
}
