/*
 * Checks that accounts outlive the server, even when their files are damaged. A test starts a
 * World on a temporary folder, changes players through it, then stops it or spoils, cuts or copies
 * its files, and starts another World on what is left to compare the players. The order matters: a
 * World holds its folder until it is disposed, so the earlier one has to end before the next
 * begins on the same folder. Gold equal to Saved marks an account that came through with its last
 * state.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

public sealed class AccountStoreTest : IDisposable
{
    private const uint Saved = 1_000_077;

    /// <summary>
    /// The limit for a blocked action: a test that goes wrong fails after this time instead of
    /// hanging.
    /// </summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(20);

    /// <summary>
    /// Each test gets a folder of its own, since xUnit makes a new object for each test; Dispose
    /// removes it with all that lies below it.
    /// </summary>
    private readonly string _folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    private string Database => Path.Combine(_folder, "accounts.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_player_finds_his_things_again_after_the_server_has_stopped()
    {
        using (World world = Start()) Earn(world, new TestClient(world, "anna").Player);

        using World again = Start();

        Player anna = again.Players.FindByName("anna")!;
        Assert.Equal(Saved, anna.Role.Gold);
        Assert.InRange(again.Now - anna.Account.LastSeen, 0, 60);
        Assert.True(Passwords.IsRight(anna.Account, "secret"));
        Assert.False(Passwords.IsRight(anna.Account, "Secret"));
        // The password must not lie in the file in plain letters, though the check above
        // recognizes it.
        Assert.Equal(-1, File.ReadAllBytes(Database).AsSpan().IndexOf("secret"u8));
    }

    /// <param name="lost">Bytes at the end that had not reached the disk when the power went.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_killed_server_knows_all_that_it_has_answered_and_no_friendship_has_only_one_side(int lost, bool isFriend)
    {
        string left = Directory.CreateDirectory(Path.Combine(_folder, "left")).FullName;
        using World world = Start();
        TestClient anna = new(world, "anna"), bert = new(world, "bert");
        anna.Send(new c2s_info_friend_askFriend { Uid = bert.Player.Uid });
        bert.Send(new c2s_info_friend_agreeFriend { Uid = anna.Player.Uid });

        // The server is still running, so its files are taken as a sudden end would leave them,
        // with the latest changes in the write-ahead log.
        foreach (string file in Directory.GetFiles(_folder, "accounts.db*")) File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        // One missing byte makes the log's last transaction incomplete, and it is dropped whole:
        // both lose the friendship, and the request that bert had agreed to is open again.
        using (FileStream log = File.OpenWrite(Path.Combine(left, "accounts.db-wal"))) log.SetLength(log.Length - lost);

        using World again = Start(left);
        Assert.Equal([isFriend, isFriend], again.Players.All.Select(player => player.Account.Friends.Count == 1));
        Assert.Equal(isFriend ? 0 : 1, again.Players.FindByName("bert")!.Account.Requests.Count);
    }

    [Fact]
    public void The_game_does_not_wait_for_the_disk_but_whoever_is_told_does()
    {
        using ManualResetEventSlim isDone = new();
        using World world = Start();
        TestClient anna = new(world, "anna");
        bool wasTooLong = false;
        // The second action holds up the writing until isDone is set, so the Earn below can't have
        // been saved when Routes is first checked.
        world.Do(() => { }, () => wasTooLong = !isDone.Wait(_patience));

        world.Do(() => world.Wallet.Earn(anna.Player, Currency.Gold, 77));
        world.Tick();

        Assert.Empty(anna.Routes);
        isDone.Set();
        anna.WaitForAnswers();
        Assert.Equal(["onMoneyChanged"], anna.Routes);
        // True if the action had to give up waiting, as it would when Do or Tick waited for the
        // disk: isDone is set only after them.
        Assert.False(wasTooLong);
    }

    [Fact]
    public void While_the_disk_is_full_everybody_plays_on_and_all_is_saved_once_there_is_room()
    {
        Start().Dispose();
        // The trigger stands for the full disk: it rolls back the whole transaction when an
        // account with the nickname FULL is inserted. Its table has to exist before, hence the
        // server that is started and stopped first.
        using (TableConnection disk = TableConnection.Open(Database, OpenFlags.ReadWrite, key: ""))
            disk.Execute("create trigger full before insert on accounts when instr(new.account, x'46554C4C') begin select raise(rollback, 'full'); end");
        using (World world = Start())
        {
            TestClient anna = new(world, "anna"), bert = new(world, "bert");
            anna.Send(new c2s_info_role_changeNickname { Nickname = "FULL" });
            Earn(world, bert.Player);
            bert.WaitForAnswers();
            anna.Send(new c2s_info_role_changeNickname { Nickname = "Anna" });
        }

        using World again = Start();
        Assert.Equal([("Anna", false), ("#A1002", true)], again.Players.All.Select(player => (player.Role.Nickname, player.Role.Gold == Saved)));
    }

    [Fact]
    public void Accounts_that_an_earlier_server_kept_in_files_are_taken_over_once()
    {
        Directory.CreateDirectory(_folder);
        using (World world = new(new ServerSettings { Content = BuiltContent.Folder }))
        {
            Account anna = world.Players.Create("anna", UserTypes.Adult).Account, bert = world.Players.Create("bert", UserTypes.Adult).Account;
            // All three files hold anna with her old gold, even 1002, which is bert's number; only
            // one account of hers may come of them.
            foreach (string name in (string[])["1001", "1001 copy", "1002"]) File.WriteAllText(Path.Combine(_folder, $"{name}.json"), JsonFormatter.Default.Format(anna));
            File.WriteAllText(Path.Combine(_folder, "1003.json"), "{ \"name\": \"ca");
            using FileStream changes = File.Create(Path.Combine(_folder, "changes"));
            anna.Role.Gold = 5;
            new Changes { Accounts = { anna, bert } }.WriteDelimitedTo(changes);
            new Changes { Accounts = { anna } }.WriteDelimitedTo(changes);
            // Cuts the second entry short, so that only the first, with bert and with gold 5 for
            // anna, can be read whole.
            changes.SetLength(changes.Length - 1);
        }
        // As it lies there when the power went in the midst of this.
        File.Create(Database).Dispose();

        using (World world = Start())
        {
            Assert.Equal([("anna", true), ("bert", false)], world.Players.All.Select(player => (player.Account.Name, player.Role.Gold == 5)));
            Earn(world, world.Players.FindByName("anna")!);
        }

        using World again = Start();
        // Had the old files been taken over again, her gold would be back at 5.
        Assert.Equal(Saved, again.Players.FindByName("anna")!.Role.Gold);
    }

    /// <summary>
    /// Cut to 5000 bytes, the database is set aside as it is and the accounts come from the copy;
    /// an empty file holds nothing to keep, so none is set aside.
    /// </summary>
    [Theory]
    [InlineData(5000, 1)]
    [InlineData(0, 0)]
    public void Damaged_accounts_go_on_as_they_were_when_the_server_stopped_and_nobody_writes_over_the_damaged_ones(int length, int setAside)
    {
        using (World world = Start()) Earn(world, new TestClient(world, "anna").Player);
        byte[] left = File.ReadAllBytes(Database)[..length];
        File.WriteAllBytes(Database, left);

        using World again = Start();

        Assert.Equal(Saved, Assert.Single(again.Players.All).Role.Gold);
        Assert.Equal(Enumerable.Repeat(left, setAside), Directory.GetFiles(_folder, "*.aside").Select(File.ReadAllBytes));
    }

    [Fact]
    public void Accounts_that_are_damaged_while_the_server_runs_leave_their_copy_as_it_was()
    {
        using (World world = Start()) Earn(world, new TestClient(world, "anna").Player);
        // Spoilt under a running server, which must not pass the damage on to the copy when it
        // stops.
        using (Start()) File.WriteAllBytes(Database, new byte[5000]);

        using World again = Start();

        Assert.Equal(Saved, Assert.Single(again.Players.All).Role.Gold);
    }

    [Fact]
    public void Damage_takes_nothing_from_the_accounts_beside_it_and_leaves_no_friendship_with_one_side()
    {
        const int All = 100, Page = 4096, MostOnPage = 6;
        string copy = Path.Combine(_folder, "accounts.copy");
        using (World world = Start())
            for (int i = 0; i < All; i++) world.Players.Create($"player {i}", UserTypes.Adult);
        byte[] old = File.ReadAllBytes(copy);
        // The older copy, without the new gold and the friendships, loses a page as well, so
        // neither file alone holds everybody.
        old.AsSpan(10 * Page, Page).Clear();
        using (World world = Start())
        {
            Player[] players = [.. world.Players.All];
            foreach ((Player player, Player next) in players.Zip(players.Skip(1)))
            {
                player.Account.Friends.Add(next.Uid);
                next.Account.Friends.Add(player.Uid);
            }
            foreach (Player player in players) Earn(world, player);
        }
        File.WriteAllBytes(copy, old);
        using (TableConnection disk = TableConnection.Open(Database, OpenFlags.ReadWrite, key: "")) disk.Execute("update accounts set account = x'ff' where uid = 1001");
        byte[] damaged = File.ReadAllBytes(Database);
        foreach (int page in (int[])[5, 15]) damaged.AsSpan(page * Page, Page).Clear();
        // With two pages wiped and the last one cut off, up to three times six accounts are gone
        // from the database, besides player 1001.
        File.WriteAllBytes(Database, damaged[..^Page]);

        // All that can be read lies in the copy, too: that is what a server begins with that was interrupted before it had a new file.
        string interrupted = Directory.CreateDirectory(Path.Combine(_folder, "interrupted")).FullName;
        using (Start()) File.Copy(copy, Path.Combine(interrupted, "accounts.copy"));

        foreach (string folder in (string[])[_folder, interrupted])
        {
            using World again = Start(folder);
            Assert.Equal(All, again.Players.All.Count);
            // At least 100 - 1 - 18 = 81 come from the database with their gold. The others come
            // from the old copy, where they had no friends yet, so their neighbours must lose them
            // as friends too.
            Assert.InRange(again.Players.All.Count(player => player.Role.Gold == Saved), All - 1 - 3 * MostOnPage, All - 3);
            Assert.All(again.Players.All, player => Assert.All(player.Account.Friends, friend => Assert.Contains(player.Uid, again.Players.Get(friend).Account.Friends)));
        }
    }

    /// <summary>
    /// Damage in both files is no reason to refuse the start, unlike a copy that is merely in use.
    /// </summary>
    [Fact]
    public void When_the_copy_is_damaged_as_well_the_server_begins_anew()
    {
        Start().Dispose();
        foreach (string file in (string[])[Database, Path.Combine(_folder, "accounts.copy")]) File.WriteAllBytes(file, new byte[5000]);

        using World again = Start();

        Assert.Empty(again.Players.All);
    }

    [Fact]
    public void While_another_program_has_the_copy_no_server_begins_without_it()
    {
        using (World world = Start()) Earn(world, new TestClient(world, "anna").Player);
        File.WriteAllBytes(Database, new byte[5000]);
        // A copy that can't be opened just now is not taken for a damaged one: a start without it
        // would leave out the accounts it holds.
        using (TableConnection.Open(Path.Combine(_folder, "accounts.copy"), OpenFlags.ReadWrite | OpenFlags.Exclusive, key: "")) Assert.Throws<DatabaseException>(() => Start());

        using World again = Start();

        Assert.Equal(Saved, Assert.Single(again.Players.All).Role.Gold);
    }

    [Fact]
    public void A_second_server_does_not_touch_the_accounts_of_the_first()
    {
        using World first = Start();

        Assert.Contains("another server", Assert.Throws<DatabaseException>(() => Start()).Message);
    }

    /// <summary>Until he has what nobody begins with.</summary>
    private static void Earn(World world, Player player) => world.Do(() => world.Wallet.Earn(player, Currency.Gold, Saved - player.Role.Gold));

    private World Start(string? folder = null) => new(new ServerSettings { Content = BuiltContent.Folder, Accounts = folder ?? _folder });
}
