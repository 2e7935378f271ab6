/*
 * Checks that table lookups hand out copies, name a missing row in the error log and find sounds
 * by id and kind. The tests call the static lookups directly and need no battle.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class TableBattleToolTests
{
    [Fact]
    public void EveryCallGivesARowOfItsOwn()
    {
        // Spoils one row and empties one list. A shared object would show the damage in the next
        // lookup.
        TableBattleTool.GetBuffInfoDataById(3001)!.BuffTime = -77;
        Assert.NotEqual(-77, TableBattleTool.GetBuffInfoDataById(3001)!.BuffTime);
        TableBattleTool.GetHeroUpgradeExTable().Clear();
        Assert.NotEmpty(TableBattleTool.GetHeroUpgradeExTable());
    }

    [Fact]
    public void AMissingRowIsNamed()
    {
        using LogCatcher log = new();
        Assert.Null(TableBattleTool.GetSkillInfoDataById(-5));
        Assert.Equal(0, TableBattleTool.GetCommonValue(-6));
        // A missing skin gives null without a line in the log, so the list below holds two lines
        // for three failed lookups.
        Assert.Null(TableBattleTool.GetHeroSkinById(-7));
        Assert.Equal(["[策划]: SkillInfo 表里查无此 id= -5", "[策划]: Common 表里查无此 Id= -6"], log.Errors);
    }

    [Theory]
    [InlineData(101, SoundType.Hero_AtkLine, true)]
    [InlineData(5005, SoundType.Monster_AttackVoice, true)]
    [InlineData(5005, SoundType.Monster_DieMusic, false)]
    [InlineData(101, SoundType.Pagoda_AttackSound, true)]
    [InlineData(101, SoundType.Pet_SkillLine, true)]
    [InlineData(-1, SoundType.Hero_AtkLine, false)]
    [InlineData(101, (SoundType)99, false)]
    public void ASoundIsFoundThroughTheTablesOfItsKind(int id, SoundType type, bool exists) =>
        Assert.Equal(exists, TableBattleTool.GetAudioPath(id, type) is { Length: > 0 });
}
