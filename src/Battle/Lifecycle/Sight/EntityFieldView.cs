/*
 * Follows one hero's bush and invisibility through his signals and shows or hides his model for
 * the player at this machine. Each signal first changes GrassId or Invisible, then
 * UpdateExposeState decides from both. FieldViewGameCore reads these two for the rules, while the
 * private flags only remember what the model was last told.
 */
namespace Valley.Battle;

/// <summary>What hides one hero, and how this player sees his model.</summary>
public sealed class EntityFieldView
{
    public const int NoGrass = -1;

    private readonly FieldViewGameCore _core;
    private bool _isModelShown = true;
    private bool _isInGrass;

    public EntityFieldView(FieldViewGameCore core, BaseEntity entity)
    {
        _core = core;
        Entity = entity;
        entity.SignalSet.OnEnterGrassAreaSignal.AddListener(OnEnterGrassArea);
        entity.SignalSet.OnLeaveGrassAreaSignal.AddListener(OnLeaveGrassArea);
        entity.SignalSet.OnEnterInvisibleSignal.AddListener(OnEnterInvisible);
        entity.SignalSet.OnLeaveInvisibleSignal.AddListener(OnLeaveInvisible);
    }

    public BaseEntity Entity { get; }

    /// <summary>The bush the hero stands in.</summary>
    public int GrassId { get; private set; } = NoGrass;

    public bool Invisible { get; private set; }

    /// <summary>
    /// Without a main hero this is ENone, which counts as another side than the hero's.
    /// </summary>
    private static ECamp OwnCamp => InputSys.instance.MainHeroEntity?.Camp ?? ECamp.ENone;

    public void UpdateExposeState()
    {
        // Invisibility goes before the bush, so sharing a bush doesn't reveal an invisible enemy.
        // Otherwise a hero in a bush is hidden unless the player's side has someone in the same
        // one; a hero of that side meets this by standing there himself.
        bool isHidden = Invisible
            ? OwnCamp != Entity.Camp
            : GrassId >= 0 && !_core.IsExposeCampTarget(OwnCamp, Entity);
        ShowHideModel(!isHidden);
        // A hidden model keeps its last grass look until it is seen again. An invisible hero whom
        // the player may see gets the same look as one in a bush.
        if (!isHidden) EnterLeaveGrass(Invisible || GrassId >= 0);
    }

    private void ShowHideModel(bool isShown)
    {
        if (_isModelShown == isShown) return;
        _isModelShown = isShown;
        if (isShown) Entity.ShowModel();
        else Entity.HideModel();
    }

    private void EnterLeaveGrass(bool isInGrass)
    {
        if (_isInGrass == isInGrass) return;
        _isInGrass = isInGrass;
        if (isInGrass) Entity.EnterGrassArea();
        else Entity.LeaveGrassArea();
    }

    private void OnEnterGrassArea(int grassId)
    {
        // Set before both updates, because they ask which bushes this side holds.
        GrassId = grassId;
        UpdateExposeState();
        UpdateOthersIn(grassId);
    }

    private void OnLeaveGrassArea(int grassId)
    {
        GrassId = NoGrass;
        UpdateExposeState();
        // GrassId is already cleared, so the bush he left is known only from the argument.
        UpdateOthersIn(grassId);
    }

    private void OnEnterInvisible(BaseEntity unit)
    {
        Invisible = true;
        UpdateExposeState();
    }

    private void OnLeaveInvisible(BaseEntity unit)
    {
        Invisible = false;
        UpdateExposeState();
    }

    /// <summary>Whoever comes or goes changes what his side sees in the bush.</summary>
    private void UpdateOthersIn(int grassId)
    {
        if (BattleScene.instance.GetAreaById(grassId) is not { } bush) return;
        foreach (BaseEntity other in bush.InAreaEntities)
        {
            // Heroes of the player's own side are passed over: they stay visible to him whoever
            // comes or goes.
            if (other.Camp != OwnCamp) _core.GetCampFieldView(other.Camp)?.GetEntityFieldView(other)?.UpdateExposeState();
        }
    }
}
