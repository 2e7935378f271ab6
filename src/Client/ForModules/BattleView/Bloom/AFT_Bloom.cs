namespace Valley.Client;

/// <summary>The name that older templates use.</summary>
public sealed class AFT_Bloom : GlowOfCamera;
