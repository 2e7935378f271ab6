using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Art without models that knows one map, whatever its path.</summary>
internal sealed class OneMap(string text) : IBattleArt
{
    /// <summary>The view of every unit, for tests that look at the picture.</summary>
    public Func<IEntityView> MakeView { get; init; } = static () => new RecordingView();

    public bool IsLoaded => true;

    public void BeginLoad(MobaGameLoadData data)
    {
    }

    public string ReadText(string path) => text;

    public IEntityView CreateView(EUnitType type, UnitModel model) => MakeView();

    public IPetView CreatePetView(int petSkinId) => throw new NotSupportedException();
}
