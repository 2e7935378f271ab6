/*
 * Plays sounds in a running battle and counts how often a clip starts. Count hooks the start
 * callback of one clip in the audio manager and returns a reader of the running total, so it has
 * to be called before the sounds are set off.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class BattleSoundsTests : PlayedBattle
{
    [Theory]
    [InlineData(SoundType.Hero_AtkLine, 3)]
    [InlineData(SoundType.Hero_Skill01Line, 7)]
    public void A_hero_shouts_with_every_third_blow_and_with_each_skill(SoundType type, int shouts)
    {
        Begin();
        BattleSounds sounds = new();
        sounds.AddAudioPath(Hero.SkinId, type);
        Func<int> heard = Count(TableBattleTool.GetAudioPath(Hero.SkinId, type)!);
        // Seven blows give three shouts if the first one counts: 1, 4 and 7.
        for (int i = 0; i < 7; i++) sounds.PlayEffectSound(Hero.SkinId, type, Hero);
        Assert.Equal(shouts, heard());
    }

    [Fact]
    public void A_hail_of_blows_on_the_own_hero_is_heard_as_one()
    {
        Begin();
        Func<int> heard = Count("AudioClip/battle/struck");
        // The total is not reset between hails, so the second adds one to the first.
        foreach (int expected in (int[])[1, 2])
        {
            for (int i = 0; i < 5; i++) Hero.SignalSet.OnBeHurtSignal.Dispatch(DamageInfo.Get(null, Hero, EDamageType.ENone, -10));
            Assert.Equal(expected, heard());
            RunFrames(30, 1 / 60f);
        }
    }

    private static Func<int> Count(string path)
    {
        int heard = 0;
        AudioMgr.Inst.m_AudioDic[path].OnStartBeforeCallbcak = () => heard++;
        return () => heard;
    }
}
