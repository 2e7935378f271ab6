/*
 * Plays the scene of each battle skill with all five reinforcements learned and checks that the
 * effects and sounds named in its row were requested. A Recorder takes the place of both stage
 * services and must be set before the scene plays, since it knows only the ids that reach it.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>A skill that nobody sees or hears is no skill: what its row names must reach the stage.</summary>
public class SkillPictureTests
{
    [Theory]
    [InlineData(10001), InlineData(10002), InlineData(10003), InlineData(10004), InlineData(10005), InlineData(10006), InlineData(10007)]
    [InlineData(20001), InlineData(20002), InlineData(20003), InlineData(20004), InlineData(20005), InlineData(20006), InlineData(20007)]
    [InlineData(30001), InlineData(30002), InlineData(30003), InlineData(30004), InlineData(30005), InlineData(30006), InlineData(30007)]
    public void EveryEffectAndSoundOfTheRowIsShown(int tag)
    {
        Skillinfo row = TableBattleTool.GetSkillInfoDataById(tag)!;
        using PracticeField field = new(tag, [1, 2, 3, 4, 5], null, SmallBattle.Element(ETileType.EBorn, 12, 1, -30000, 0, ECamp.EBlue));
        Recorder stage = new();
        Stage.Effects = stage;
        Stage.Sounds = stage;
        BattleSkillScenes.Play(field, tag);
        int[] wanted = [row.CastEffect, row.BulletEffect, row.BeHurtEffect, row.SpecialEffect, row.ShootMusic, row.HitMusic];
        // Ids of 0 or less ask for nothing and are skipped. A row without any id would pass here,
        // hence the second check.
        Assert.Equal([], wanted.Where(id => id > 0).Except(stage.Ids));
        Assert.NotEmpty(stage.Ids);
    }

    private sealed class Recorder : IBattleEffects, IBattleSounds
    {
        public List<int> Ids { get; } = [];

        public int Show(int resourceId, in EffectPlace place, int time)
        {
            Ids.Add(resourceId);
            // The list has just grown, so each effect gets a handle of its own, starting no lower
            // than 1.
            return Ids.Count;
        }

        public void PlayEffectSound(int id, SoundType type, BaseEntity? source) => Ids.Add(id);

        public void Move(int effect, in EffectPlace target, int speed) { }

        public void Hide(int effect, int time = 0) { }


        public void AddAudioPath(int id, SoundType type) { }

        public void PlayMusic(int id) { }
    }
}
