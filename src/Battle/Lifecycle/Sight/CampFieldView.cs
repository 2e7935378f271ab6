/*
 * Keeps the field views of one camp's heroes and finds them by entity or by bush.
 */
namespace Valley.Battle;

/// <summary>The heroes of one side, and what hides them.</summary>
public sealed partial class CampFieldView(ECamp camp)
{
    private readonly List<EntityFieldView> _views = [];

    public ECamp Camp => camp;

    public void AddEntity(EntityFieldView view) => _views.Add(view);

    public EntityFieldView? GetEntityFieldView(BaseEntity entity)
    {
        for (int i = 0; i < _views.Count; i++)
        {
            if (_views[i].Entity == entity) return _views[i];
        }

        return null;
    }

    /// <summary>
    /// One hero in the bush is enough for his whole side. Ask only with a real bush: NoGrass would
    /// match any hero in the open.
    /// </summary>
    public bool HasGrassId(int grassId)
    {
        for (int i = 0; i < _views.Count; i++)
        {
            if (_views[i].GrassId == grassId) return true;
        }

        return false;
    }
}
