namespace Valley.Foundation;

[Flags]
public enum LogType
{
    UI = 1,
    Battle = 2,
    Msg = 4,
    DB = 8,
    All = UI | Battle | Msg | DB,
}
