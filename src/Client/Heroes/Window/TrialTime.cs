using Valley.Foundation;

namespace Valley.Client;

/// <summary>How long something on trial is still the player's, in its two largest units.</summary>
public static class TrialTime
{
    private const int DaysAndHours = 91800121, HoursAndMinutes = 91800122, MinutesAndSeconds = 91800123, Seconds = 91800124;

    /// <param name="end">Its last second, on the server's clock.</param>
    public static string Left(int end) => Words(end + 1 - GameDataManager.Inst.UserData!.mUserInfo.GetStampServerTime());

    public static string Words(int seconds)
    {
        TimeSpan left = TimeSpan.FromSeconds(seconds);
        return left switch
        {
            { Ticks: <= 0 } => "",
            { Days: > 0 } => Fill(DaysAndHours, left.Days, left.Hours),
            { Hours: > 0 } => Fill(HoursAndMinutes, left.Hours, left.Minutes),
            { Minutes: > 0 } => Fill(MinutesAndSeconds, left.Minutes, left.Seconds),
            _ => Fill(Seconds, left.Seconds),
        };
    }

    private static string Fill(int text, params int[] numbers) =>
        AnalysisInTranslate.GetTableInTranslate2(text, [.. numbers.Select(number => number.ToString())]);
}
