/*
 * Samples one hero at each call of Look and counts in how many of his living samples a living
 * enemy hero stood within Near. The share is one of samples, so Look must be called at an even
 * pace, once a step.
 */
namespace Valley.Battle;

/// <summary>When one hero has an enemy hero near him.</summary>
internal sealed class MeetingCount(HeroEntity hero)
{
    private const int Near = 10000;

    private readonly BattleCamp _enemy = BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(hero.Camp))!;
    private int _lastMeeting;
    private int _living;
    private int _met;

    public int? FirstMeeting { get; private set; }

    public int LongestAlone { get; private set; }

    /// <summary>Thousandths of his living time.</summary>
    public int Contact => (int)CMath.Div(_met * 1000L, CMath.Max(1, _living));

    public void Look(int time)
    {
        if (!hero.IsDie)
        {
            _living++;
            if (_enemy.HeroEntities.Exists(enemy => !enemy.IsDie && (enemy.LogicPos - hero.LogicPos).magnitudeXz < Near))
            {
                _met++;
                _lastMeeting = time;
                FirstMeeting ??= time;
            }
        }

        // Dead time counts as alone too, and until the first meeting the stretch is measured from
        // time 0.
        LongestAlone = CMath.Max(LongestAlone, time - _lastMeeting);
    }
}
