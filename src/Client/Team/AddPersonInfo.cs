namespace Valley.Client;

/// <summary>For which seat somebody is looked for.</summary>
public readonly record struct AddPersonInfo(int addIndex);
