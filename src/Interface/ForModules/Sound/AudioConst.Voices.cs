/*
 * Names sound numbers as compile-time constants. Their values are copied into the code that uses
 * them, so other assemblies must be rebuilt after a change. The numbers have gaps, so don't count
 * through them.
 */
namespace Valley.Interface;

public static partial class AudioConst
{
    public const int win_voice01 = 20001;
    public const int lose_voice01 = 20002;
    public const int afterwin_voice01 = 20003;
    public const int afterlose_voice02 = 20004;
    public const int get_getready_voice01 = 20005;
    public const int getothers_voice01 = 20007;
    public const int task_voice01 = 20008;
    public const int openchest_voice01 = 30001;
    public const int getcoins_voice01 = 30002;
    public const int getpieces_voice01 = 30003;
    public const int getdiamonds_voice01 = 30004;
    public const int getrole_voice01 = 40001;
    public const int role_upgradeskill_voice01 = 40002;
}
