namespace Valley.Interface;

/// <summary>What <see cref="Popups.Insist"/> asks.</summary>
/// <param name="Text">A text of the tables.</param>
public sealed record UnaskedQuestion(int Text);
