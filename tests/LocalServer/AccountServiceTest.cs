/*
 * Checks what the account service and its pace allow to a flood of logins and to a repeated
 * purchase. The tests of the service build a request by hand, pass it with its JSON body straight
 * to Answer, and compare the text that comes back with what has changed in the world.
 */
using System.Text;
using Microsoft.AspNetCore.Http;
using Valley.Foundation;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

public sealed class AccountServiceTest
{
    [Fact]
    public async Task Whoever_guesses_a_password_a_thousand_times_does_not_lock_its_owner_out()
    {
        Pace logins = new(atOnce: 10, aSecond: 20);
        // If refused attempts were counted as well, 1000 of them at 20 a second would leave a wait
        // of about 50 seconds.
        for (int i = 0; i < 1000; i++) logins.Take();
        await Task.Delay(TimeSpan.FromSeconds(0.2), TestContext.Current.CancellationToken);
        Assert.True(logins.Take() <= TimeSpan.FromSeconds(2));
    }

    [Fact]
    public async Task Whoever_comes_through_a_channel_under_ever_new_names_does_not_fill_the_server()
    {
        using World world = new(new ServerSettings { Content = BuiltContent.Folder });
        AccountService accounts = new(world);

        string[] answers = await Task.WhenAll(Enumerable.Range(0, 200).Select(LogIn));

        // Some of the 200 new names are turned away, and there are as many players as answers with
        // code 0: a refused login leaves no player behind.
        Assert.InRange(world.Players.All.Count, 100, 199);
        Assert.Equal(world.Players.All.Count, answers.Count(answer => answer.Contains("\"code\":0,")));
        Assert.Contains("\"code\":0,", await LogIn(0));

        async Task<string> LogIn(int person)
        {
            DefaultHttpContext context = new() { Request = { Path = "/client/login/loginThird", Headers = { ["sKey"] = Keys.Access } } };
            return (await accounts.Answer(context.Request, Encoding.UTF8.GetBytes(Json.Write(new { token = $"person {person}" })))).Text;
        }
    }

    [Fact]
    public async Task A_purchase_is_credited_once_and_only_to_somebody_who_has_logged_in()
    {
        using World world = new(new ServerSettings { Content = BuiltContent.Folder });
        Player anna = world.Players.Create("anna", UserTypes.Adult);
        Storerecharge_google pack = world.Tables.All<Storerecharge_google>().First();

        Assert.Contains("1012", await Pay());
        Assert.Equal(0, anna.Role.Charge);
        anna.Token = 7;
        // Both calls bring the same receipt, each to a service of its own, so what was credited
        // has to be remembered in the world.
        Assert.Equal(await Pay(), await Pay());
        Assert.Equal(pack.MoneyPrice, anna.Role.Charge);

        async Task<string> Pay()
        {
            DefaultHttpContext context = new() { Request = { Path = "/pay/pay/buyOver", Headers = { ["sKey"] = Keys.Access } } };
            return (await new AccountService(world).Answer(context.Request, Encoding.UTF8.GetBytes(Json.Write(new { uid = anna.Uid, productId = pack.ProductID, token = "receipt" })))).Text;
        }
    }
}
