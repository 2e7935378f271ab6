namespace Valley.BattleView;

/// <summary>The name that older templates use.</summary>
public sealed class AFT_Bloom : GlowOfCamera;
