using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class LocalSettingTests : IDisposable
{
    private readonly FolderOfItsOwn _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void FirstRunBeginsWithDefaultsAndWritesNothing()
    {
        LocalSetting setting = Loaded();
        Assert.Equal(LocalSettingAccountData.NoChoice, setting.AcountManagerData.Lastchoice);
        Assert.Equal(0.7, setting.Data.GetData<double>("SoundEffectValueVolume"));
        Assert.EndsWith("/TempData/LocalSetting.db", setting.LastUserDataPath);
        Assert.Empty(Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void AccountsKeepTheirOwnSettings()
    {
        LocalSetting setting = Loaded();
        (setting.DataObj.LastAddr, setting.DataObj.LastPort) = ("gate", 3014);
        setting.ChangeAcountData("../ann", "secret");
        setting.DataObj.newpetID.Add(1002);
        setting.Save();
        setting.ChangeAcountData("bob", "secret");
        Assert.Empty(setting.DataObj.newpetID);
        setting.ChangeAcountData("../ann", "secret");

        LocalSetting next = Loaded();
        Assert.Equal("../ann", next.LastUserAccount);
        Assert.Equal([1002], next.DataObj.newpetID);
        Assert.Equal(("gate", 3014), (next.DataObj.LastAddr, next.DataObj.LastPort));
        Assert.Equal(["../ann", "bob"], next.AcountManagerData.AccountList);
        foreach (string file in Directory.GetFiles(IPath.Combine(Folders.Persistent, "TempData")))
            Assert.DoesNotContain("secret", EncodeTools.Decrypt(File.ReadAllText(file)));
    }

    [Fact]
    public void PasswordOfAnOlderVersionIsForgotten()
    {
        string file = new LocalSetting().LastUserDataPath;
        FileHelper.WriteAllText(file, EncodeTools.Encrypt("{\"LastPassword\":\"secret\",\"LastPort\":3014}"));
        LocalSetting setting = Loaded();
        Assert.Equal(3014, setting.DataObj.LastPort);
        setting.Save();
        SettingsWriter.Finish();
        Assert.DoesNotContain("secret", EncodeTools.Decrypt(File.ReadAllText(file)));
    }

    [Fact]
    public void OnlyWhatHasChangedIsWritten()
    {
        LocalSetting setting = Loaded();
        DateTime longAgo = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        setting.Save();
        SettingsWriter.Finish();
        File.SetLastWriteTimeUtc(setting.LastUserDataPath, longAgo);
        setting.Save();
        SettingsWriter.Finish();
        Assert.Equal(longAgo, File.GetLastWriteTimeUtc(setting.LastUserDataPath));
        setting.DataObj.newpetID.Add(1002);
        setting.Save();
        SettingsWriter.Finish();
        Assert.NotEqual(longAgo, File.GetLastWriteTimeUtc(setting.LastUserDataPath));
    }

    [Theory]
    [InlineData("half a fi")]
    [InlineData("null")]
    [InlineData("{\"AccountList\":null}")]
    public void BrokenFilesDoNotKeepThePlayerOut(string text)
    {
        FileHelper.WriteAllText(new LocalSetting().AcountDataMannagerPath, text.Contains(' ') ? text : EncodeTools.Encrypt(text));
        FileHelper.WriteAllText(IPath.Combine(Folders.Persistent, "Preferences.json"), "half a fi");
        LocalSetting setting = Loaded();
        Assert.Equal("", setting.LastUserAccount);
        Assert.Empty(setting.AcountManagerData.AccountList);
    }

    [Fact]
    public void WhatCannotBeWrittenIsOnlyForgotten()
    {
        FileHelper.WriteAllText(IPath.Combine(Folders.Persistent, "TempData"), "a file where the folder should be");
        LocalSetting setting = Loaded();
        setting.ChangeAcountData("ann", "secret");
        Assert.Equal("ann", setting.LastUserAccount);
    }

    [Fact]
    public void TokenLiesWhereOnlyThePlayerReadsIt()
    {
        FileHelper.WriteAllText(IPath.Combine(Folders.Persistent, "Preferences.json"), "{\"PlayerToken\":\"old\"}");
        Assert.Equal("old", Loaded().PlayerToken);
        Loaded().SaveAcountToken("new");
        Assert.Equal("new", Loaded().PlayerToken);
        if (OperatingSystem.IsWindows()) return;
        string file = IPath.Combine(Folders.Persistent, "Protected/PlayerToken");
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    private static LocalSetting Loaded()
    {
        LocalSetting setting = new();
        setting.Load();
        Assert.True(SpinWait.SpinUntil(() => setting.IsTokenKnown, TimeSpan.FromSeconds(10)));
        return setting;
    }
}
