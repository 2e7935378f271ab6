namespace Valley.Battle;

/// <summary>The fixed numbers of a battle, read once from the `Common` table.</summary>
public sealed class MobaBattleData
{
    /// <summary>Blueprints: the first delay and number, the range of later numbers, the delays of the checks.</summary>
    public int INIT_PRINT_REFRESH { get; } = Common(1);

    public int INIT_PRINT_QUANTITY { get; } = Common(2);

    public int PRINT_QUANTITY_MIN { get; } = Common(3);

    public int PRINT_QUANTITY_MAX { get; } = Common(4);

    public int PRINT_REFRESH { get; } = Common(5);

    public int PRINT_MIN_REFRESH { get; } = Common(6);

    /// <summary>Seconds.</summary>
    public int SURRENDER_COUNT_DOWN { get; } = Common(35);

    /// <summary>Seconds.</summary>
    public int SURRENDER_TIME_CD { get; } = Common(36);

    public int PHYSIC_MAGIC_DEFFENSE_MAX_LIMIT { get; } = Common(37);

    public int MOVE_SPEED_MAX_LIMIT { get; } = Common(38);

    public int ATKSPEED_MAX_LIMIT { get; } = Common(39);

    public int PHYSIC_MAGIC_DEFFENSE_MIN_LIMIT { get; } = Common(40);

    public int ATK_MIN_LIMIT { get; } = Common(41);

    /// <summary>Heroes within this radius share the experience of a kill.</summary>
    public int EXP_GAIN_RANGE { get; } = Common(51);

    public int MOVE_SPEED_MIN_LIMIT { get; } = Common(53);

    /// <summary>The last milliseconds in which the countdown of the capture point shows.</summary>
    public int TABLE_54 { get; } = Common(54);

    public int TABLE_55 { get; } = Common(55);

    /// <summary>56 and 57: where the capture bar sends its messages.</summary>
    public int TABLE_56 { get; } = Common(56);

    public int TABLE_57 { get; } = Common(57);

    /// <summary>58 and 59: the last milliseconds in which the minimap counts down to monsters and items.</summary>
    public int TABLE_58 { get; } = Common(58);

    public int TABLE_59 { get; } = Common(59);

    /// <summary>Percent of a portal's waiting time at which the others are warned.</summary>
    public int TABLE_60 { get; } = Common(60);

    /// <summary>61 and 62: how long a team order shows, how long before the next one may replace it.</summary>
    public int TABLE_61 { get; } = Common(61);

    public int TABLE_62 { get; } = Common(62);

    /// <summary>Milliseconds between two gifts of experience.</summary>
    public int TABLE_63 { get; } = Common(63);

    /// <summary>Seconds between two team orders.</summary>
    public int ORDER_CAMP_CD => 3;

    public BattleModelConfig Config { get; } = new();

    private static int Common(int id) => TableBattleTool.GetCommonValue(id);
}
