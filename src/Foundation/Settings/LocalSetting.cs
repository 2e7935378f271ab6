using System.Reflection;
using System.Security.Cryptography;
using System.Text.Json;

namespace Valley.Foundation;

/// <summary>
/// What the game remembers between runs: one file for the device, one for each account. The login token lies apart
/// from them, where only the player can read it.
/// </summary>
public sealed partial class LocalSetting
{
    private const string Token = "PlayerToken";
    private const string NotInFileNames = "/\\:*?\"<>|";

    private Task<string> _token = Task.FromResult("");

    public string AcountDataMannagerPath => IPath.Combine(Folders.Persistent, "TempData/LocalAcountSetting.db");

    public LocalSettingAccountData AcountManagerData { get; private set; } = new();

    /// <summary>The settings of the current account.</summary>
    public LocalSettingData DataObj { get; private set; } = new();

    public string LastUserAccount { get; private set; } = "";

    public string LastUserDataPath { get; private set; } = PathOf("");

    /// <summary>Empty as long as it is not known.</summary>
    public string PlayerToken => IsTokenKnown ? _token.Result : "";

    /// <summary>The system may ask the player for his password before it gives the token.</summary>
    public bool IsTokenKnown => _token.IsCompletedSuccessfully;

    /// <summary>The settings of an account have been read.</summary>
    public LobbySignal SettingsRead { get; } = new();

    public void Load()
    {
        AcountManagerData = Read<LocalSettingAccountData>(AcountDataMannagerPath);
        AcountManagerData.AccountList.RemoveAll(account => account is null);
        ReadAccount(AcountManagerData.LastAccount);
        SettingsRead.Dispatch();
        _token = GetAccountToken();
    }

    public void Save()
    {
        LastUserDataPath = PathOf(LastUserAccount);
        Write(LastUserDataPath, DataObj);
        SaveAcountData();
    }

    public void SaveAcountData() => Write(AcountDataMannagerPath, AcountManagerData);

    /// <param name="PassWord">Never stored.</param>
    public void ChangeAcountData(string Account, string PassWord)
    {
        if (Account == LastUserAccount)
        {
            DataObj.LastAccount = Account;
            return;
        }
        AcountManagerData.LastAccount = Account;
        if (!AcountManagerData.AccountList.Contains(Account)) AcountManagerData.AccountList.Add(Account);

        // The gateway was given by the login that leads to this account.
        (string? address, int port) = (DataObj.LastAddr, DataObj.LastPort);
        ReadAccount(Account);
        DataObj.LastAccount = Account;
        (DataObj.LastAddr, DataObj.LastPort) = (address, port);
        SettingsRead.Dispatch();
        Save();
    }

    /// <summary>Until the next start nobody is remembered.</summary>
    public void ForgetLogin()
    {
        _token = Task.FromResult("");
        DataObj.LastAccount = "";
    }

    public void SaveAcountToken(string token)
    {
        ProtectedStore.Set(Token, token);
        _token = Task.FromResult(token);
    }

    private static Task<string> GetAccountToken()
    {
        if (Preferences.Take(Token) is { } old) ProtectedStore.Set(Token, old);
        return ProtectedStore.Get(Token);
    }

    /// <summary>A password that an older version has left there goes with the next saving.</summary>
    private void ReadAccount(string account)
    {
        LastUserAccount = account;
        LastUserDataPath = PathOf(account);
        BDebug.Log(LastUserDataPath, "red", LogType.UI);
        DataObj = Read<LocalSettingData>(LastUserDataPath);
        DataObj.LastPassword = "";
    }

    /// <summary>Settings that can't be read are no reason not to start: the player begins with new ones.</summary>
    private static T Read<T>(string path) where T : class, new()
    {
        SettingsWriter.Finish();
        if (!File.Exists(path)) return new T();
        try
        {
            return WithoutGaps(Json.Read<T>(EncodeTools.Decrypt(File.ReadAllText(path))) ?? new T());
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException or JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read: {fault.Message}");
            return new T();
        }
    }

    /// <summary>A list that is missing in the file is an empty one.</summary>
    private static T WithoutGaps<T>(T read) where T : new()
    {
        T usual = new();
        foreach (FieldInfo field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (field.GetValue(read) is null) field.SetValue(read, field.GetValue(usual));
        return read;
    }

    private static void Write<T>(string path, T record) => SettingsWriter.Write(path, Json.Write(record));

    private static string PathOf(string account)
    {
        IEnumerable<char> name = account.Select(letter => NotInFileNames.Contains(letter) || char.IsControl(letter) ? '_' : letter);
        return IPath.Combine(Folders.Persistent, $"TempData/LocalSetting{string.Concat(name)}.db");
    }
}
