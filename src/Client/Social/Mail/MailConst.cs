namespace Valley.Client;

public static class MailConst
{
    /// <summary>The names of the tabs.</summary>
    public static readonly int[] id = [91300101, 91300102];

    /// <summary>Of a mail that is done, read, new.</summary>
    public static readonly string[] state = ["Img/Dynamic_Mail/mail_state_1", "Img/Dynamic_Mail/mail_state_2", "Img/Dynamic_Mail/mail_state_3"];

    /// <summary>The grounds of the rows: read, new, done.</summary>
    public static readonly string[] paint = ["Img/Dynamic_Mail/mail_paint_11_new", "Img/Dynamic_Mail/mail_paint_22_new", "Img/Dynamic_Mail/mail_paint_33_new"];

    /// <summary>The strips at their edges, in the same order.</summary>
    public static readonly string[] paint1 = ["Img/Dynamic_Mail/mail_paint_1_new", "Img/Dynamic_Mail/mail_paint_2_new", "Img/Dynamic_Mail/mail_paint_3_new"];
}
