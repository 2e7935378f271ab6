namespace Valley.Interface;

/// <summary>What <see cref="Popups.Rejoice"/> says.</summary>
/// <param name="Text">A text of the tables.</param>
public sealed record GoodNews(int Text);
