namespace Valley.ContentBuild;

/// <summary>A piece of work whose result depends on nothing but its inputs.</summary>
/// <param name="Name">Unlike that of any other job, such as "templates/UI/Window_Mail".</param>
/// <param name="Inputs">
/// Files and whole folders, from the top of the project; a font of the machine by its full path. The code that the packer
/// runs is known without them, but for what it only finds by reflection.
/// </param>
/// <param name="Run">Reports faults and hands over what it made. It shares nothing that it changes with other jobs.</param>
public sealed record PackJob(string Name, IReadOnlyList<string> Inputs, Action<PackOutput> Run);
