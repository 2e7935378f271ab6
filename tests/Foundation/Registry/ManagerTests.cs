using Valley.Foundation;

namespace Valley.Tests.Foundation;

public class ManagerTests
{
    public ManagerTests()
    {
        OwnCode.Add(typeof(ManagerTests).Assembly);
        Managers.Fill();
    }

    [Fact]
    public void LaterClassOfATagWins() => Assert.IsType<NewLamp>(LampManager.Inst.CreateInstance<Lamp>(1));

    [Fact]
    public void ConstructorIsChosenByItsArguments()
    {
        Assert.Equal("red 3", LampManager.Inst.CreateInstance<Lamp>(2, "red", 3)!.Look);
        Assert.Equal("plain", LampManager.Inst.CreateInstance<Lamp>(2)!.Look);
    }

    [Fact]
    public void NothingForAnUnknownTagOrAnotherType()
    {
        Assert.Null(LampManager.Inst.CreateInstance<Lamp>(3));
        Assert.Null(LampManager.Inst.CreateInstance<string>(1));
        Assert.Null(LampManager.Inst.GetClassData(-1));
    }

    [Fact]
    public void TextTagsAreListedOnlyWithoutNumbers()
    {
        Assert.Equal("table", Assert.IsType<Lamp>(LampManager.Inst.CreateInstance<Lamp>("table")).Look);
        Assert.Equal([typeof(NewLamp), typeof(ColorLamp)], LampManager.Inst.GetAllClassDatas().Select(found => found.Type));
    }

    public sealed class LampManager : ManagerBase<LampManager, LampAttribute>;

    public sealed class LampAttribute : ManagerAtrribute
    {
        public LampAttribute(int tag) : base(tag) { }

        public LampAttribute(string tag) : base(tag) { }
    }

    [Lamp("table")]
    public class Lamp
    {
        public string Look { get; protected init; } = "table";
    }

    [Lamp(1)]
    public sealed class OldLamp : Lamp;

    [Lamp(1)]
    public sealed class NewLamp : Lamp;

    [Lamp(2)]
    public sealed class ColorLamp : Lamp
    {
        public ColorLamp() => Look = "plain";

        public ColorLamp(string color, int power) => Look = $"{color} {power}";
    }

    [Lamp(-1)]
    public sealed class Untagged : Lamp;
}
