using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells the player what an answer code of the server means, in the way that the tables choose for it.</summary>
public static class ErrCodeMgr
{
    private const int NoCode = -1;
    private const int Toast = 1, OneButton = 2, TwoButtons = 3;

    /// <returns>True only for success.</returns>
    public static bool CodeIsTrue(int code, Action? affirm = null, Action? cancel = null)
    {
        if (code == 0) return true;
        string text = AnalysisInTranslate.GetTableInTranslate(code);
        if (text == code.ToString())
        {
            Popups.Say(NoCode);
            return false;
        }
        Errcode? row = SqliteHelper.DB.GetTableRuntime().Where("ErrorCode = {0}", code).ToSearch<Errcode>("*").FirstOrDefault();
        switch (row?.TipsType)
        {
            case Toast: Popups.Toast(text); break;
            case OneButton: Popups.Say(text, affirm); break;
            case TwoButtons: Popups.Ask(text, affirm, cancel); break;
        }
        return false;
    }
}
