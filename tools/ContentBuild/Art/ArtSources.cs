namespace Valley.ContentBuild;

/// <summary>What shapes and pictures are made of beside their own folders.</summary>
internal static class ArtSources
{
    public const string SideColors = "src/BattleView/Views/SideColors.cs";

    /// <summary>Whoever paints models, and the light in which he sees them.</summary>
    public static readonly string[] Painter = ["tools/ContentBuild/Pictures", "src/Engine/World3D/SolidLight.cs", "src/Engine/World3D/Mood.cs"];
}
