using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>The settings of a battle scene that is started on its own, and the delays that its frame server plays.</summary>
public sealed class BattleConfig : Behaviour
{
    public AssetLoadPath CodeRoot { get; set; } = AssetLoadPath.StreamingAsset;

    public AssetLoadPath SQLRoot { get; set; } = AssetLoadPath.StreamingAsset;

    public AssetLoadPath ArtRoot { get; set; } = AssetLoadPath.StreamingAsset;

    public HotfixCodeRunMode CodeRunMode { get; set; } = HotfixCodeRunMode.ByReflection;

    public EDefaultLanguage DefaultLanguage { get; set; } = (EDefaultLanguage)(Languages.Asked ?? Languages.First);

    public BattleDelays Delays { get; set; } = new();
}
