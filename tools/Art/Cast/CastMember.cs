namespace Valley.Art;

/// <summary>A look of a hero, pet or turret.</summary>
/// <param name="Ground">The colour behind him on cards and portraits.</param>
public sealed record CastMember(string Folder, string Name, Func<Figure> Make, uint Ground = 0);
