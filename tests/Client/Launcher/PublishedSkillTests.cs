/*
 * Plays a scripted battle with the skills taken from the interpreted module, then replays its
 * recording with the module closed, so that both sets of classes must lead to the same course.
 * Managers are filled anew before each half, because they have to pick up the classes that are
 * current at that moment. The stage, the managers and the replay path are shared state, which
 * Dispose clears before the base class closes the module.
 */
using Valley.Battle;
using Valley.Client;
using Valley.Foundation;
using Valley.Interpreter;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

/// <summary>All skills and buffs of the game once more, as a module.</summary>
public sealed class PublishedSkillTests() : ModuleTest("Skills")
{
    private readonly FolderOfItsOwn _folder = new();

    public override void Dispose()
    {
        MobaGameSys.instance.UnLoadGame();
        ReplayFolder.Path = null;
        Stage.Clear();
        Managers.Forget();
        _folder.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_battle_with_them_goes_in_every_frame_as_it_does_with_the_games_own()
    {
        OwnCode.Add(typeof(BattleScene).Assembly);
        BuiltContent.OpenTables();
        Stage.Art = new BareArt(BuiltContent.ReadText);
        ReplayFolder.Path = Folders.Persistent;
        FillManagersAnew();
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 9));
        // Ends after five minutes of battle time, or earlier when Step returns false.
        while (FrameSyncSys.time < 5 * 60 * 1000 && ScriptedBattle.Step()) { }
        HeroEntity hero = BattleScene.instance.AllHeroEntities[0];
        // Proves that the battle really ran on classes of the module; otherwise the comparison
        // below would say nothing.
        Assert.IsType<ReflectionType>(HotfixTypeHelper.ClassOf(hero.UnitSkill.GetSkill(1)!));
        BaseSkillCtrl jump = SkillManager.Inst.CreateSkill(hero, SqliteHelper.DB.FindRow<Skillinfo>(1015)!)!;
        Assert.True(jump.IntelligentCasting(out _, out int reach));
        Assert.Equal(1000, reach);
        MobaGameSys.instance.UnLoadGame();

        ReplayFolder.Path = null;
        HotfixHelper.Close();
        FillManagersAnew();
        // Single demands that the battle left exactly one recording, and null from Play is the
        // expected outcome.
        Assert.Null(Replay.Read(Directory.GetFiles(Folders.Persistent).Single()).Play());
    }

    private static void FillManagersAnew()
    {
        Managers.Forget();
        Managers.Fill();
    }
}
