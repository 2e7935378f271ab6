using CsMsg;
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

    /// <param name="lost">Bytes at the end that were still to be written when it was killed.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_killed_server_knows_all_that_it_has_answered_and_no_friendship_has_only_one_side(int lost, bool isFriend)
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = Path.Combine(_folder, "killed") };
        using World world = new(settings);
        TestClient anna = new(world, "anna"), bert = new(world, "bert");
        anna.Send(new c2s_info_friend_askFriend { Uid = bert.Player.Uid });
        world.Accounts.SaveChanged(world.Players.All);
        bert.Send(new c2s_info_friend_agreeFriend { Uid = anna.Player.Uid });

        string left = CopyOf(settings.Accounts);
        using (FileStream notes = File.OpenWrite(Path.Combine(left, "changes"))) notes.SetLength(notes.Length - lost);

        using World again = new(settings with { Accounts = left });
        Assert.Equal([isFriend, isFriend], again.Players.All.Select(player => player.Account.Friends.Count == 1));
        Assert.Equal(isFriend ? 0 : 1, again.Players.FindByName("bert")!.Account.Requests.Count);
    }

    [Fact]
    public void A_killed_server_starts_again_while_the_disk_takes_nothing()
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = Path.Combine(_folder, "killed") };
        using World world = new(settings);
        Player anna = new TestClient(world, "anna").Player;
        world.Accounts.SaveChanged([anna]);
        world.Do(() => world.Wallet.Earn(anna, Wallet.Gold, 77));
        string left = CopyOf(settings.Accounts), obstacle = Path.Combine(left, $"{anna.Uid}.json.{Environment.ProcessId}.part");
        Directory.CreateDirectory(obstacle);

        using (World again = new(settings with { Accounts = left }))
        {
            Assert.Equal(1077u, Assert.Single(again.Players.All).Role.Gold);
            Directory.Delete(obstacle);
        }

        Assert.Equal([$"{anna.Uid}.json"], Directory.GetFiles(left).Select(Path.GetFileName));
        using World last = new(settings with { Accounts = left });
        Assert.Equal(1077u, Assert.Single(last.Players.All).Role.Gold);
    }

    [Fact]
    public void What_the_disk_refuses_is_written_later()
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = _folder };
        using (World world = new(settings))
        {
            Player anna = new TestClient(world, "anna").Player;
            string obstacle = Path.Combine(_folder, $"{anna.Uid}.json.{Environment.ProcessId}.part");
            Directory.CreateDirectory(obstacle);
            Assert.ThrowsAny<SystemException>(() => world.Accounts.SaveChanged([anna]));
            Directory.Delete(obstacle);
        }

        Assert.Single(Directory.GetFiles(_folder));
    }

    [Fact]
    public void A_damaged_or_copied_account_is_set_aside_and_nobody_writes_over_it()
    {
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = _folder };
        int anna, bert;
        using (World world = new(settings)) (anna, bert) = (new TestClient(world, "anna").Player.Uid, new TestClient(world, "bert").Player.Uid);
        string damaged = Path.Combine(_folder, $"{bert}.json");
        File.Copy(Path.Combine(_folder, $"{anna}.json"), Path.Combine(_folder, $"{anna} copy.json"));
        string half = File.ReadAllText(damaged)[..200];
        File.WriteAllText(damaged, half);

        using (World again = new(settings))
        {
            Assert.Equal(anna, Assert.Single(again.Players.All).Uid);
            _ = new TestClient(again, "carl");
        }

        string[] aside = Directory.GetFiles(_folder, "*.aside");
        Assert.Equal(2, aside.Length);
        Assert.Contains(half, aside.Select(File.ReadAllText));
    }

    /// <summary>What lies on the disk now, as whoever kills the server leaves it.</summary>
    private string CopyOf(string accounts)
    {
        string left = Directory.CreateDirectory(Path.Combine(_folder, "left")).FullName;
        foreach (string file in Directory.GetFiles(accounts)) File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        return left;
    }
}
