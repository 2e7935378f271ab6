using System.Collections;
using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

public readonly record struct PetClientInfo(int Id, int Lv, int Piece);

/// <summary>The player who is logged in, and the server's clock.</summary>
public sealed class UserInfo(TimeProvider? time = null)
{
    private const float SecondsBetweenSyncs = 60;

    private readonly TimeProvider _time = time ?? TimeProvider.System;
    private TimeSpan _serverTimeOffset;
    private int? _syncing;

    public int Uid { get; set; }

    /// <summary>Given by the account service; the gateway wants to see it.</summary>
    public int Token { get; set; }

    public string Nickname { get; set; } = "";

    public long Gold { get; set; }

    public long Diamond { get; set; }

    /// <summary>Always 0 so far: the gateway tells no level.</summary>
    public long UserLevel { get; set; }

    public int PetId { get; private set; }

    /// <summary>The code by which friends find the player.</summary>
    public string UidCode { get; private set; } = "";

    /// <summary>
    /// What happens once for each player, by its bit: 0 for the free rename, 1 to 3 for the gifts for top-ups, 4 and 5 for the
    /// steps of the first login.
    /// </summary>
    public int Guide { get; set; }

    /// <summary>All that the player has ever paid.</summary>
    public int Charge { get; set; }

    public List<PetClientInfo> PetInfoList { get; } = [];

    /// <summary>Seconds since 1970 at the last sync.</summary>
    public long ServerTime { get; private set; }

    public long BalanceOf(Currency currency) => currency switch
    {
        Currency.Diamonds => Diamond,
        Currency.Gold => Gold,
        _ => 0,
    };

    public void Net2UserInfo(roleInfo role)
    {
        (Uid, Nickname, Gold, Diamond, PetId) = (role.Uid, role.Nickname, role.Gold, role.Diamond, role.PetId);
        PetInfoList.Clear();
        PetInfoList.AddRange(role.Pets.Select(pet => new PetClientInfo(pet.PetId, pet.Lv, pet.Piece)));
        (UidCode, Guide) = (role.UidCode, role.Guide);
        _syncing ??= IEnumeratorTool.StartRoutine(UpdateServerTime());
    }

    /// <summary>The player leaves. That stops every routine, so the next login has to start this one again.</summary>
    public void StopSyncing() => _syncing = null;

    public void SetD_ServieTime(long serverTime)
    {
        _serverTimeOffset = _time.GetUtcNow() - DateTimeOffset.FromUnixTimeSeconds(serverTime);
        ServerTime = serverTime;
    }

    /// <summary>The server's time of day, in the time zone of this device.</summary>
    public DateTime GetNowServerTime() => TimeZoneInfo.ConvertTime(_time.GetUtcNow() - _serverTimeOffset, _time.LocalTimeZone).DateTime;

    public int GetStampServerTime() => StampOf(_time.GetUtcNow() - _serverTimeOffset);

    public DateTime GetZeroTime() => GetNowServerTime().Date;

    /// <summary>When the server's day ends, in seconds since 1970.</summary>
    public int GetNextZeroTime()
    {
        DateTime midnight = GetZeroTime().AddDays(1);
        return StampOf(new DateTimeOffset(midnight, _time.LocalTimeZone.GetUtcOffset(midnight)));
    }

    public void ReqGetTime() => Gateway.Request<s2c_connector_main_getTime>(new c2s_connector_main_getTime(), reply => SetD_ServieTime(reply.Time));

    private IEnumerator UpdateServerTime()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenSyncs);
            ReqGetTime();
        }
    }

    private static int StampOf(DateTimeOffset moment) => Convert.ToInt32((moment - DateTimeOffset.UnixEpoch).TotalSeconds);
}
