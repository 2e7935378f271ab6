/*
 * Keys, not words: the pet page hands them to GetTableInTranslate and shows the text returned.
 */
namespace Valley.Client;

/// <summary>The texts of the pet windows.</summary>
public static class PetSelectUiConst
{
    public const int Select_num = 90200101;
    public const int lvUp_num = 90200102;
    public const int PetConut_num = 90200103;
    public const int inuse_num = 90200104;
    public const int maxlv = 90200119;
}
