/*
 * Checks that classes living in the interpreted "Festival" module behave for the game like
 * compiled ones. The base class loads the module; the tests then create its objects or invoke its
 * methods through the domain and use the results through the game's own types, such as adaptors,
 * delegates and collections. Where the same class is also referenced natively, the native result
 * is the measure for the interpreted one.
 */
using System.Collections;
using System.Numerics;
using Festival;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Tests.Client;

/// <summary>What the game makes of objects whose classes came with a module.</summary>
public sealed class PublishedClassTests() : ModuleTest("Festival")
{
    [Fact]
    public void A_component_is_called_by_the_engine()
    {
        Node node = new("lantern");
        Component lantern = node.Add((Component)Create("Lantern"));
        RunFrames(3);
        Assert.Equal(13, Domain.Invoke(Domain.FindType("Lantern")!.Find("get_Brightness", 0)!, lantern));
        RunFrames(1);
        // An adaptor made directly, with no module object handed to it, has to get through a frame
        // too.
        node.Add(new ComponentAdapter.Adaptor());
        RunFrames(1);
    }

    [Fact]
    public void A_listener_answers_what_it_knows_and_is_silent_on_the_rest()
    {
        ADataListenerAdapter.Adaptor book = (ADataListenerAdapter.Adaptor)Create("GuestBook");
        book.InitData();
        book.AddData("x");
        book.RemoveListener("x", _ => { });
        book.RemoveListener("x");
        // The module's class gives no answer here, so the caller gets null, and the list below
        // holds neither this call nor InitData.
        Assert.Null(book.GetData("x"));
        IEnumerable<string> calls = (IEnumerable<string>)Domain.Invoke(book.Instance.Type.Find("get_Calls", 0)!, book)!;
        Assert.Equal(["add x", "remove one of x", "remove x"], calls);
    }

    [Fact]
    public void The_game_walks_through_a_collection_whose_current_item_is_explicit()
    {
        // The outer array keeps the names together as one constructor argument; passed bare, a
        // string array could be spread into two.
        IEnumerable guests = (IEnumerable)Create("Guests", new object?[] { new[] { "Ann", "Bo" } });
        Assert.Equal(["Ann", "Bo"], guests.Cast<string>());
    }

    [Fact]
    public void Json_becomes_objects_of_the_module_and_back()
    {
        const string text = """{"From":"安","Wishes":[{"Wish":"rain","Votes":2}],"Pages":{"a":3}}""";
        Assert.Equal(text, Domain.Invoke("Invitation", "Copy", text));
        // A lone brace is broken JSON; the module's method has to answer with its own word instead
        // of letting the failure out.
        Assert.Equal("lost", Domain.Invoke("Invitation", "Copy", "{"));
    }

    [Fact]
    public void Tables_components_pools_and_single_objects_take_classes_of_the_module()
    {
        BuiltContent.OpenTables();
        string natively = Market.Tour();
        // The native result is pinned first, so two runs that agree on a wrong answer do not pass.
        Assert.Equal("5 True True 3 True 0 2 1", natively);
        Assert.Equal(natively, Domain.Invoke("Market", "Tour"));
    }

    [Fact]
    public void Vectors_and_turns_come_out_as_they_do_natively()
    {
        Vector3 place = new(1, 2, 3), wind = new(-4, 0.5f, 2);
        Assert.Equal(Flight.Rise(place, wind, 1.5f), Domain.Invoke("Flight", "Rise", place, wind, 1.5f));
        // The native call turns 30 into a float by itself, but the interpreter receives boxed
        // arguments, hence 30f.
        Assert.Equal(Flight.Turn(place, 30), Domain.Invoke("Flight", "Turn", place, 30f));
        Assert.Equal(Flight.Lift(new Vector2(3, -1)), Domain.Invoke("Flight", "Lift", new Vector2(3, -1)));
    }

    [Fact]
    public void Callbacks_arrive_as_the_types_that_the_game_names_and_unknown_ones_are_refused()
    {
        IComponentOnClick clicks = new();
        // The cast is part of the test: it fails unless the interpreter hands out exactly the
        // delegate type the game names.
        clicks.AddListener((IComponentOnClick.OnClickDelegete)Domain.Invoke("Handlers", "Click")!);
        clicks.Invoke();
        ((IPointDrag.EventDelegate)Domain.Invoke("Handlers", "Drag")!)(new PointerEvent { PointerId = 3 });
        Assert.Equal(4, Domain.Invoke("Handlers", "get_Clicks"));
        Assert.Throws<InterpreterException>(() => Domain.Invoke("Handlers", "Unknown"));
    }
}
