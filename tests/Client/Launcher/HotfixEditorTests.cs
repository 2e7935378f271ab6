/*
 * Checks the helper that writes missing delegate registrations into the source code. LineFor turns
 * a callback's type into a line of code, and InsertDelegate puts that line at the marker in the
 * registry file. The tests work in a temporary folder laid out like the project, with Folders.Data
 * pointing into it, and put the old path back at the end.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class HotfixEditorTests : IDisposable
{
    private const string Registry = "src/Client/Launcher/Modules/Delegates/HotfixDelegateRegistry.cs";

    private readonly string _before = Folders.Data;
    private readonly string _root = Directory.CreateTempSubdirectory("source").FullName;

    public void Dispose()
    {
        Folders.Data = _before;
        Directory.Delete(_root, recursive: true);
    }

    [Fact]
    public void A_missing_line_is_inserted_once_and_only_in_a_source_folder()
    {
        string file = Path.Combine(_root, Registry), line = HotfixEditorExtension.LineFor(typeof(Action<Vector2, Node[]>));
        FileHelper.WriteAllText(file, "    //[insert]\n");
        // Two levels below the registry's root, so the helper has to find the root by going
        // upwards.
        Folders.Data = Directory.CreateDirectory(Path.Combine(_root, "src/Desktop/bin")).FullName;
        HotfixEditorExtension.InsertDelegate(line);
        Assert.Equal("    //[insert]\n", File.ReadAllText(file));

        // With this file the folder counts as the project's source. Without it the call above left
        // the registry untouched.
        File.WriteAllText(Path.Combine(_root, "Valley.slnx"), "");
        HotfixEditorExtension.InsertDelegate(line);
        // The second call finds the line already there and adds nothing.
        HotfixEditorExtension.InsertDelegate(line);
        // The marker stays below the new line, ready for the next one. Its old indentation of four
        // now stands before the line, and it gets eight itself.
        Assert.Equal("    delegates.RegisterMethod(typeof(System.Numerics.Vector2), typeof(Valley.Engine.Node[]));\n        //[insert]\n", File.ReadAllText(file));
    }

    /// <summary>
    /// A Func becomes a function with its result type last. A delegate type of its own needs a
    /// convertor, which wraps an Action with the same parameters.
    /// </summary>
    [Theory]
    [InlineData(typeof(Func<List<string>, bool>), "delegates.RegisterFunction(typeof(System.Collections.Generic.List<System.String>), typeof(System.Boolean));")]
    [InlineData(typeof(FollowMaster.ChangeState),
        "delegates.RegisterConvertor<Valley.BattleView.FollowMaster.ChangeState>(act => ((System.Action<Valley.Battle.EPetState>)act).Invoke);")]
    public void The_line_names_the_callback_as_code_does(Type callback, string line) => Assert.Equal(line, HotfixEditorExtension.LineFor(callback));
}
