namespace Valley.ContentBuild;

/// <summary>What shapes and pictures are made of beside their own folders.</summary>
internal static class ArtSources
{
    public const string SideColors = "src/BattleView/Views/SideColors.cs";
}
