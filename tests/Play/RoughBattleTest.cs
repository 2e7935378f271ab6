using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Servers;

namespace Valley.Tests.Play;

public sealed class RoughBattleTest() : OnlineTest(patience: TimeSpan.FromHours(1))
{
    private const int Players = 6, Frames = 1200;

    [Fact]
    public void Six_clients_on_a_rough_line_see_the_same_battle()
    {
        Fighter[] fighters = [.. Enumerable.Range(0, Players).Select(Register)];
        // These have nobody who would connect them again.
        Server.Line = Line.Rough with { BreaksAfter = null };
        foreach (Fighter fighter in fighters) fighter.Enter();
        RunUntil(() =>
        {
            foreach (Fighter fighter in fighters) fighter.Live();
            return fighters.All(fighter => fighter.HasStarted && fighter.HasAll(Frames));
        });
        foreach (Fighter fighter in fighters) fighter.Dispose();

        Stage.Art = new BareArt(path => BResources.Load<TextAsset>(path)?.Text);
        Assert.Single(fighters.Select(fighter => fighter.Fight(Frames)).Distinct());
        // Over such a line each is sent four times, some come twice or late, and a busy machine asks again too soon: more is a flood.
        Assert.All(fighters, fighter => Assert.InRange(fighter.Received.Again, 0, fighter.Received.All * 5 / 6));
    }

    private static Fighter Register(int number)
    {
        S2CHTTPLoginData? login = null;
        M_HttpNetwork.Register($"fighter{number}", "secret", text => login = Json.Read<S2CHTTPLoginData>(text!));
        RunUntil(() => login is not null);
        return new Fighter(login!, number);
    }
}
