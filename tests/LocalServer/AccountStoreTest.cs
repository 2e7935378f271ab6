using Valley.Servers;

namespace Valley.Tests.LocalServer;

public sealed class AccountStoreTest : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("valley-accounts").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_player_finds_his_things_again_after_the_server_has_stopped()
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = _folder };
        using (World world = new(settings)) world.Wallet.Earn(new TestClient(world, "anna").Player, Wallet.Gold, 77);

        using World again = new(settings);

        Player anna = again.Players.FindByName("anna")!;
        Assert.Equal(1077u, anna.Role.Gold);
        Assert.True(Passwords.IsRight(anna.Account, "secret"));
        Assert.False(Passwords.IsRight(anna.Account, "Secret"));
        Assert.DoesNotContain("secret", File.ReadAllText(Directory.GetFiles(_folder)[0]));
    }

    [Fact]
    public void What_the_disk_refuses_is_written_later()
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = _folder };
        using (World world = new(settings))
        {
            Player anna = new TestClient(world, "anna").Player;
            string obstacle = Path.Combine(_folder, $"{anna.Uid}.json.new");
            Directory.CreateDirectory(obstacle);
            Assert.ThrowsAny<SystemException>(() => world.Accounts.SaveChanged([anna]));
            Directory.Delete(obstacle);
        }

        Assert.Single(Directory.GetFiles(_folder));
    }
}
