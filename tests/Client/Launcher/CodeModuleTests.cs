/*
 * Checks how the launcher starts the code module, by reflection or in the interpreter, and when it
 * refuses. Compile builds a tiny module in memory whose start calls back into Ear, which writes a
 * line to _told; a refusal is written there by OnLaunchFailed. Each test puts the module into a
 * temporary folder, calls ScriptLoder.Load, runs some frames and compares _told. The static fields
 * are shared with the module's code, so the constructor resets them for each test.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class CodeModuleTests : EngineTest
{
    /// <summary>
    /// Static because the emitted code can only reach a static method and has no test instance at
    /// hand.
    /// </summary>
    private static readonly List<string> _told = [];
    private static bool _fails;

    private readonly string _before = Folders.Persistent;

    public CodeModuleTests()
    {
        _told.Clear();
        _fails = false;
        Folders.Persistent = Directory.CreateTempSubdirectory("module").FullName;
        // The launch goes on over several frames, so it needs a runner in the tree.
        new Node("QNFrame").Add<RoutineRunner>();
        QNLauncher.OnLaunchFailed = _ => _told.Add("refused");
    }

    public override void Dispose()
    {
        HotfixHelper.Close();
        QNLauncher.OnLaunchFailed = null;
        CodeModule.Packaged = null;
        // Deleted while Folders.Persistent still names the temporary folder; the old path is put
        // back only afterwards.
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = _before;
        base.Dispose();
    }

    /// <summary>
    /// The head is a number of zero bytes in front of the module; with 32 of them the interpreter
    /// still starts it. The two flags in the expected line are Start's arguments: interpreted
    /// first, reflected second.
    /// </summary>
    [Theory]
    [InlineData(HotfixCodeRunMode.ByReflection, 0, true, "started False True")]
    [InlineData(HotfixCodeRunMode.ByInterpreter, 32, true, "started True False")]
    [InlineData(HotfixCodeRunMode.ByReflection, 0, false, "refused")]
    [InlineData(HotfixCodeRunMode.ByInterpreter, 0, false, "refused")]
    public void Only_the_module_that_was_published_runs(HotfixCodeRunMode mode, int head, bool isPublished, string expected)
    {
        byte[] module = [.. new byte[head], .. Compile()];
        FileHelper.WriteAllBytes($"{Folders.Persistent}//Hotfix/hotfix.dll", module);
        // The digest covers the head as well. For a module that was not published it is the digest
        // of no bytes at all, which cannot match the file.
        string digest = Convert.ToHexStringLower(SHA256.HashData(isPublished ? module : []));
        FileHelper.WriteAllText($"{Folders.Persistent}//_VersionConfig.json", Json.Write(new AssetConfig { CodeDigest = digest }));
        ScriptLoder.Load("anywhere", mode);
        RunFrames(3);
        Assert.Equal([expected], _told);
    }

    [Theory]
    [InlineData(HotfixCodeRunMode.ByReflection)]
    [InlineData(HotfixCodeRunMode.ByInterpreter)]
    public void A_module_that_fails_at_its_start_ends_in_a_sentence(HotfixCodeRunMode mode)
    {
        // The digest is right this time, so the module is let through and the failure comes from
        // its own start.
        _fails = true;
        byte[] module = Compile();
        FileHelper.WriteAllBytes($"{Folders.Persistent}//Hotfix/hotfix.dll", module);
        FileHelper.WriteAllText($"{Folders.Persistent}//_VersionConfig.json", Json.Write(new AssetConfig { CodeDigest = Convert.ToHexStringLower(SHA256.HashData(module)) }));
        ScriptLoder.Load("anywhere", mode);
        RunFrames(3);
        Assert.Equal(["refused"], _told);
        // The exception is logged once, besides the refusal the player gets to see.
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_packaged_module_runs_where_it_lies_when_nothing_can_be_written()
    {
        // The packaged module lies outside the Hotfix folder, so it can be read although that
        // folder cannot be made.
        CodeModule.Packaged = $"{Folders.Persistent}/packaged.dll";
        File.WriteAllBytes(CodeModule.Packaged, Compile());
        // A file of that name takes the folder's place, so writing anything below it fails.
        File.WriteAllText($"{Folders.Persistent}/Hotfix", "a file where the folder should be");
        ScriptLoder.Load("anywhere", HotfixCodeRunMode.ByReflection);
        RunFrames(3);
        Assert.Equal(["started False True"], _told);
    }

    /// <summary>
    /// Makes a module with the two types and methods the launcher looks for: HotfixCheck.Log, which
    /// does nothing, and QNLauncherBridge.Start, which hands both its arguments on to Ear.Hear.
    /// </summary>
    private static byte[] Compile()
    {
        // This kind of builder can be saved as a file's bytes, which both ways of loading need.
        PersistedAssemblyBuilder module = new(new AssemblyName("hotfix"), typeof(object).Assembly);
        ModuleBuilder code = module.DefineDynamicModule("hotfix");
        TypeBuilder bridge = code.DefineType("Module.QNLauncherBridge", TypeAttributes.Public), check = code.DefineType("Module.HotfixCheck", TypeAttributes.Public);
        check.DefineMethod("Log", MethodAttributes.Public | MethodAttributes.Static, typeof(void), []).GetILGenerator().Emit(OpCodes.Ret);
        // Each type has to be completed before the module is saved.
        check.CreateType();
        ILGenerator start = bridge.DefineMethod("Start", MethodAttributes.Public | MethodAttributes.Static, typeof(void), [typeof(bool), typeof(bool)]).GetILGenerator();
        // The arguments are pushed in Hear's own order, so neither flag is swapped on the way.
        start.Emit(OpCodes.Ldarg_0);
        start.Emit(OpCodes.Ldarg_1);
        start.Emit(OpCodes.Call, typeof(Ear).GetMethod(nameof(Ear.Hear))!);
        start.Emit(OpCodes.Ret);
        bridge.CreateType();
        using MemoryStream file = new();
        module.Save(file);
        return file.ToArray();
    }

    /// <summary>The module's own start calls it.</summary>
    public static class Ear
    {
        public static void Hear(bool isInterpreted, bool isReflected)
        {
            // Thrown inside the module's start, so it passes through the loader like a fault of
            // the module itself.
            if (_fails) throw new InvalidOperationException("The module is broken");
            _told.Add($"started {isInterpreted} {isReflected}");
        }
    }
}
