namespace Valley.Client;

/// <summary>Lets an action through once in five seconds of the server's clock; the player is told when he is too quick.</summary>
internal sealed class PressLimit
{
    private const int Seconds = 5, TooQuick = 93000112;

    private int _stamp;

    public bool Pass()
    {
        int now = Hub.mUserInfo.GetStampServerTime();
        // A stamp further ahead is of a clock that has been set back since, as a login does it.
        if (now < _stamp && _stamp <= now + Seconds)
        {
            Popups.Toast(TooQuick);
            return false;
        }
        _stamp = now + Seconds;
        return true;
    }
}
