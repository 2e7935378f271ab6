/*
 * Counts a guest's remaining play time down on a label, from Restart until the countdown ends it
 * through EndGuestTime or GuestTimeOver stops it at zero, and hides the button once the player is
 * registered.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows a guest how long he may still play. A press lets him register his name, which ends the count.</summary>
public sealed class PlayTimeClock(IButton button, Text time) : IListenerOwner
{
    private const int DaysAndHours = 91800121, SecondsOfHour = 3600, HoursOfDay = 24;

    private readonly Countdown _countdown = new();

    private static AntiAddictionMgr Rules => Hub.AntiAddictionMgr;

    bool IListenerOwner.IsGone => button.IsDestroyed;

    public void Init()
    {
        button.onClick.AddListener(() => Rules.AskForName());
        Hub.MainSceneMgr.GuestTimeOver.AddListener(() =>
        {
            _countdown.Stop();
            Draw(0);
        });
        Hub.MainSceneMgr.NameRegistered.AddListener(Restart);
    }

    public void Restart()
    {
        // Stopped before the check, so a count still running ends too when the player has just
        // registered.
        _countdown.Stop();
        button.Node.Active = !Rules.isAuthentication;
        if (Rules.isAuthentication) return;
        _countdown.Start(Rules.remainStamp - Hub.mUserInfo.GetStampServerTime(), Draw, () => Rules.EndGuestTime(needCancelMatch: true));
    }

    /// <summary>
    /// From 24 whole hours on, days and hours are shown: 90000 seconds make 25 hours, so 1 and 1;
    /// 86399 make 23 and go to GetTimeData.
    /// </summary>
    public static string TimeText(long seconds) => seconds / SecondsOfHour >= HoursOfDay
        ? AnalysisInTranslate.GetTableInTranslate2(DaysAndHours, [$"{seconds / SecondsOfHour / HoursOfDay}", $"{seconds / SecondsOfHour % HoursOfDay}"])
        : VqTools.GetTimeData(seconds);

    private void Draw(long seconds) => time.text = TimeText(seconds);
}
