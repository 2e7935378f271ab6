namespace Valley.Interface;

/// <summary>Rows of the table <c>Musicbgm</c>; their column <c>UiLine</c> names the sound.</summary>
public static partial class AudioConst
{
    public const int bgm01 = 10001;
    public const int bgm02 = 10002;
    public const int bgm03 = 10003;
    public const int enter_voice01 = 20006;
}
