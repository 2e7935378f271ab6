namespace Valley.Battle;

/// <summary>The surroundings of a battle that nobody watches: whatever is asked of them does nothing.</summary>
internal sealed class NoStage : IBattleArt, IBattleEffects, IBattleSounds, IBattleScreen, IBattleCamera, IBattleHost;
