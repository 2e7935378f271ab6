using Valley.Engine;

namespace Valley.BattleView;

/// <summary>How units look to their own side while a bush hides them.</summary>
internal static class GrassTint
{
    private static readonly Color _hidden = new(0.4156f, 0.4156f, 0.4156f, 0.5803f);

    public static void Set(Node? model, bool inGrass)
    {
        foreach (ModelRenderer renderer in model?.GetAll<ModelRenderer>(includeInactive: true) ?? [])
            renderer.Material.SetColor("_Color", inGrass ? _hidden : Color.White);
    }
}
