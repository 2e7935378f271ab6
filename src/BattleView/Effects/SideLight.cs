using Valley.Engine;

namespace Valley.BattleView;

/// <summary>The colour of a side as light: effects take it from the model that they hang on.</summary>
internal static class SideLight
{
    /// <param name="model">Kept by the caller from one picture to the next.</param>
    public static uint Above(Node node, ref ModelRenderer? model)
    {
        model ??= node.GetInParents<ModelRenderer>();
        Color side = model?.SideColor ?? SideColors.Neutral;
        if (side == SideColors.Blue) return SideColors.BlueLight;
        return side == SideColors.Red ? SideColors.RedLight : SideColors.NeutralLight;
    }
}
