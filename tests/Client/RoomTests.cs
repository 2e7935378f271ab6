using System.Reflection;
using System.Text.RegularExpressions;
using Valley.Client;
using Valley.Tests.Battle;

namespace Valley.Tests.Client;

/// <summary>
/// The folders of src/Client are the rooms of a house, one above the other. Reads the compiled client and finds who looks
/// into a room above his own.
/// </summary>
public partial class RoomTests
{
    private const BindingFlags All =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>From the ground up: each room knows only those before it.</summary>
    private static readonly string[] _rooms =
    [
        // Managers, requests, badges: all others stand on them.
        "Lobby",
        // What the player has, and where he gets more.
        "Maps", "Bag", "Heroes", "Pets", "Rewards", "Store", "Settings",
        // His battles, and those who fight beside him.
        "BattleHud", "BattleWay", "Social", "Team", "Account",
        // What he can reach by them.
        "Recharge", "Tasks", "Events", "BattlePass", "TrophyRoad", "Handbook", "BattleOver",
        // From here one sees the whole house.
        "MainScene", "Developer", "Launcher", "Preview",
    ];

    private static readonly string _house = Path.Combine(BuiltContent.ProjectRoot, "src", "Client");

    /// <summary>Each class with its place among the rooms.</summary>
    private static readonly Dictionary<string, int> _places = new(
        from place in Enumerable.Range(0, _rooms.Length)
        from file in Directory.EnumerateFiles(Path.Combine(_house, _rooms[place]), "*.cs", SearchOption.AllDirectories)
        from Match found in ClassInFile().Matches(File.ReadAllText(file))
        group place by found.Groups[1].Value into places
        select KeyValuePair.Create(places.Key, places.First()));

    [Fact]
    public void Nobody_looks_into_a_room_above_his_own()
    {
        HashSet<string> looks = [];
        foreach (Type type in typeof(UserNetData).Assembly.GetTypes())
        {
            string looker = NameOf(type);
            if (!_places.TryGetValue(looker, out int own)) continue;
            foreach (string seen in SeenBy(type).Select(NameOf))
                if (_places.TryGetValue(seen, out int place) && place > own) looks.Add($"{_rooms[own]}/{looker} sees {_rooms[place]}/{seen}");
        }
        Assert.Empty(looks);
    }

    [Fact]
    public void Every_room_has_its_place() => Assert.Equal(
        Directory.GetDirectories(_house).Select(folder => Path.GetFileName(folder)!).Except(["ForModules", "bin", "obj"]).Order(), _rooms.Order());

    /// <summary>Its base, and whatever its methods call and are given.</summary>
    private static IEnumerable<Type> SeenBy(Type type) => type.GetMethods(All).Where(method => !IsNameOfManager(method)).Cast<MethodBase>()
        .Concat(type.GetConstructors(All))
        .SelectMany(MethodCode.Read)
        .SelectMany(line => line.Called is MethodInfo method
            ? [method.DeclaringType, method.ReturnType, .. method.GetGenericArguments()]
            : new[] { line.Called?.DeclaringType })
        .Append(type.BaseType)
        .OfType<Type>();

    /// <summary>Each room adds the name of its manager to the hub's class.</summary>
    private static bool IsNameOfManager(MethodInfo method) =>
        method.DeclaringType == typeof(UserNetData) && method.ReturnType.IsSubclassOf(typeof(LobbyManager));

    [GeneratedRegex(@"^(?:\w+ )+(?:class|struct|interface|enum|record)(?: struct)? (\w+)", RegexOptions.Multiline)]
    private static partial Regex ClassInFile();

    private static string NameOf(Type type) => type.DeclaringType is { } outer ? NameOf(outer) : type.Name;
}
