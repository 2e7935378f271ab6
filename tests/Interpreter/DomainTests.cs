/*
 * Checks the interpreter from the side of compiled code, using a sample module that is loaded anew
 * for each test. The tests call its methods by name and look at results, errors, reflected types,
 * threads and the debugger. Most use the debug build, whose stack traces tell file and line.
 */
using System.Net.Sockets;
using System.Numerics;
using Valley.Interpreter;
using Valley.Tests.Interpreter.Host;

namespace Valley.Tests.Interpreter;

/// <summary>What compiled code sees of a module.</summary>
public sealed class DomainTests
{
    private readonly InterpreterDomain _domain = SampleModule.Load("Debug");

    [Fact]
    public void AnErrorTellsItsWayThroughTheModule()
    {
        InvalidOperationException error = Assert.Throws<InvalidOperationException>(() => _domain.Invoke("Faults", "Deep", 2));
        string[] lines = error.InterpretedStack!.Split('\n');
        // Deep(2) calls itself twice, which makes three frames. The innermost comes first with the
        // line that throws, the others show the line of the call.
        Assert.Equal(3, lines.Length);
        Assert.Matches(@"at Sample\.Faults\.Deep in Faults\.cs:line 11$", lines[0]);
        Assert.Matches(@"at Sample\.Faults\.Deep in Faults\.cs:line 10$", lines[2]);
    }

    /// <summary>It could end the program, or keep the picture from moving for minutes.</summary>
    [Theory]
    [InlineData("Endless")]
    [InlineData("EndlessInTry")]
    [InlineData("EndlessBeforeFinally")]
    public void EndlessRecursionSoonEndsInAnErrorAndTheThreadGoesOn(string method)
    {
        Assert.Contains("too deep", Assert.Throws<InterpreterException>(() => _domain.Invoke("Faults", method, 0)).Message);
        // After the overflow the same thread must be able to throw and catch ordinary errors and
        // return values. The brackets pass one argument that is null, not a missing list of
        // arguments.
        Assert.Throws<NullReferenceException>(() => _domain.Invoke("Faults", "Nothing", [null]));
        Assert.Equal(3, _domain.Invoke("Faults", "Nothing", "abc"));
    }

    [Fact]
    public void CallbacksOfAnUnknownShapeAreRefusedUntilTheyAreRegistered()
    {
        _domain.Delegates.AcceptsAll = false;
        Assert.Contains("not registered", Assert.Throws<InterpreterException>(() => _domain.Invoke("Faults", "Refused")).Message);
        // Once the shape is registered the same call must go through, though the domain still
        // doesn't accept all.
        _domain.Delegates.RegisterFunction(typeof(long), typeof(byte), typeof(long));
        _domain.Invoke("Faults", "Refused");
    }

    [Fact]
    public void TypesLookLikeTypes()
    {
        Type type = _domain.ReflectionTypes.Single(type => type.Name == "Marked");
        PlaceAttribute place = Assert.IsType<PlaceAttribute>(Assert.Single(type.GetCustomAttributes(typeof(PlaceAttribute), false)));
        Assert.Equal((7, "inn", DayOfWeek.Friday), (place.Number, place.Name, place.Day));
        Assert.Equal(["a", "b"], place.Names);
        // The type named in the attribute must be the very object that the domain lists, or
        // comparing types would fail.
        Assert.Same(type, place.Kind);
        Type child = _domain.ReflectionTypes.Single(type => type.Name == "MarkedChild");
        Assert.Equal("Sample.Marked", child.BaseType!.FullName);
        Assert.True(child.IsSubclassOf(type) && child.IsClass && !child.IsAbstract);
        Assert.Equal("Low1HighMarkedChild Marked 7 3 child set-5 True True 0", _domain.Invoke("Mirror", "Look"));
    }

    [Fact]
    public void ObjectsAreMadeAndTheirFieldsReadFromOutside()
    {
        InterpretedType type = _domain.FindType("Marked")!;
        InterpretedObject made = (InterpretedObject)_domain.Create(type, 9);
        type.FindField("Number")!.SetValue(made, 11);
        // Tell answers with 11 and not with the 9 given to the constructor, so interpreted code
        // sees the field that was set from outside.
        Assert.Equal("t!11", _domain.Invoke(type.Find("Tell", 1)!, made, "!"));
        Assert.Equal(11, type.FindField("Number")!.GetValue(made));
        // Wolf derives from a compiled class, so Create returns an object that compiled code can
        // use as a Creature.
        Creature wolf = (Creature)_domain.Create(_domain.FindType("Wolf")!, "Fenris");
        Assert.Equal("I am Fenris the wolf", wolf.Greet());
    }

    [Fact]
    public async Task ThreadsThatMeetNewCodeTogetherDoNotWaitForEachOtherForEver()
    {
        for (int turn = 0; turn < 200; turn++)
        {
            // Code is new to a domain only once, so each turn needs a fresh one. The barrier lets
            // both threads start at the same moment.
            InterpreterDomain domain = SampleModule.Load("Release");
            using Barrier start = new(2);
            Task<object?>[] ways = [.. new[] { "Known", "Unknown" }.Select(way => Task.Run(() =>
            {
                start.SignalAndWait();
                return domain.Invoke("Meetings", way);
            }))];
            // The time limit turns two threads that wait for each other into a failed test instead
            // of a run that never ends.
            Assert.Equal([10, 10], await Task.WhenAll(ways).WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void VectorsCalculateAlikeWithAndWithoutABinder(bool isBound)
    {
        if (isBound) _domain.RegisterBinder(new VectorBinder());
        Assert.Equal("7 4 2 3 3 8 4 9 True", _domain.Invoke("Vectors", "Walk", new Vector3(1, 1, 1), 3));
        // The text is the same either way, so the count of additions shows whether the binder was
        // used.
        Assert.Equal(isBound, VectorBinder.Additions > 0);
    }

    [Fact]
    public async Task TheDebuggerAnswersProgramsOnThisMachine()
    {
        using DebuggerService service = _domain.StartDebugger(0);
        using TcpClient client = new("127.0.0.1", service.Port);
        using StreamReader reader = new(client.GetStream());
        // A request is one line, so the line break is needed. The answer gives a method's name and
        // its number of parameters.
        await client.GetStream().WriteAsync("methods Marked\n"u8.ToArray(), TestContext.Current.CancellationToken);
        Assert.Equal("get_Text/0", await reader.ReadLineAsync(TestContext.Current.CancellationToken));
    }
}
