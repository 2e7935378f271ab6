using System.Text;
using Microsoft.AspNetCore.Http;
using Valley.Foundation;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

public sealed class AccountServiceTest
{
    [Fact]
    public void A_purchase_is_credited_once_and_only_to_somebody_who_has_logged_in()
    {
        using World world = new(new ServerSettings { Content = BuiltContent.Folder });
        Player anna = world.Players.Create("anna", UserTypes.Adult);
        Storerecharge_google pack = world.Tables.All<Storerecharge_google>().First();

        Assert.Contains("1012", Pay());
        Assert.Equal(0, anna.Role.Charge);
        anna.Token = 7;
        Assert.Equal(Pay(), Pay());
        Assert.Equal(pack.MoneyPrice, anna.Role.Charge);

        string Pay()
        {
            DefaultHttpContext context = new() { Request = { Path = "/pay/pay/buyOver", Headers = { ["sKey"] = Keys.Access } } };
            return new AccountService(world).Answer(context.Request, Encoding.UTF8.GetBytes(Json.Write(new { uid = anna.Uid, productId = pack.ProductID, token = "receipt" }))).Text;
        }
    }
}
