/*
 * Shows the model of a blueprint on construction and keeps the handle, by which Clear hides that
 * same model once the blueprint is taken.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A blueprint that lies on its spot.</summary>
public sealed class BattlePaper
{
    private readonly int _model;

    public BattlePaper(Skillpagoda row, SVector3 pos)
    {
        SkillPagodaId = row.Id;
        ModelResId = row.Model;
        _model = Stage.Effects.Show(row.Model, new EffectPlace(null, Pos: pos), 0);
    }

    public int SkillPagodaId { get; }

    public int ModelResId { get; }

    public void Clear() => Stage.Effects.Hide(_model);
}
