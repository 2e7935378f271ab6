/*
 * Builds the settings of a practice battle from one line of text. The text is cut at commas, each
 * part is split into a name and a number, and the name picks an action from a table that writes
 * the number into the settings. A new wish therefore needs only a new entry there, and the error
 * message lists it by itself.
 */
using System.Globalization;
using Valley.Battle;

namespace Valley.Desktop;

/// <summary>
/// The practice field from the command line: "hero=1003,skill=10005,reinforce=135,moving". Each part is one wish, the
/// order doesn't matter; up to three blueprints are given one by one: "blueprint=2,blueprint=2".
/// </summary>
internal static class SandboxOptions
{
    /// <summary>
    /// Names are matched with their case. The digits of "reinforce" are taken one by one: 135
    /// becomes 1, 3 and 5.
    /// </summary>
    private static readonly Dictionary<string, Action<SandboxSettings, int>> _wishes = new()
    {
        ["hero"] = (settings, id) => (settings.HeroId, settings.HeroSkinId) = (id, LocalPlayers.FirstSkinOf(id)),
        ["level"] = (settings, level) => settings.HeroLevel = level,
        ["pet"] = (settings, id) => (settings.PetId, settings.PetSkinId) = (id, LocalPlayers.FirstSkinOf(id)),
        ["petlevel"] = (settings, level) => settings.PetLevel1 = level,
        ["pet2"] = (settings, id) => (settings.PetId2, settings.PetSkinId2) = (id, LocalPlayers.FirstSkinOf(id)),
        ["pet2level"] = (settings, level) => settings.PetLevel2 = level,
        ["camp"] = (settings, camp) => settings.Camp = camp,
        ["skill"] = (settings, id) => settings.BattleActiveSkill = id,
        ["reinforce"] = (settings, digits) => settings.BattleSkillReinforces = [.. $"{digits}".Select(digit => digit - '0')],
        ["blueprint"] = AddBlueprint,
        ["buff"] = (settings, id) => settings.BuffId = id,
        ["target"] = (settings, uid) => settings.TargetUid = uid,
        ["ready"] = (settings, _) => settings.IsTestSkillCd0 = true,
        ["moving"] = (settings, _) => settings.IsTestMoveWood = true,
        ["swinging"] = (settings, _) => settings.IsTestAttack = true,
        ["building"] = (settings, _) => settings.IsTestAICastPagoda = true,
    };

    /// <summary>Throws a <see cref="FormatException"/> that lists what may be asked for.</summary>
    public static SandboxSettings Parse(string text)
    {
        SandboxSettings settings = new();
        // Parts are applied from left to right, so of two that set the same field the later one
        // holds.
        foreach (string part in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] pair = part.Split('=');
            int number = 0;
            // A bare word such as "moving" is valid and passes 0 on. After "=" only digits are
            // taken: "level=-3" and "level=" both end in the exception.
            bool isNumber = pair.Length == 1 || int.TryParse(pair[1], NumberStyles.None, CultureInfo.InvariantCulture, out number);
            if (!isNumber || !_wishes.TryGetValue(pair[0], out Action<SandboxSettings, int>? wish))
                throw new FormatException($"The sandbox does not know \"{part}\", but {string.Join(", ", _wishes.Keys)}.");
            wish(settings, number);
        }
        return settings;
    }

    private static void AddBlueprint(SandboxSettings settings, int id)
    {
        settings.IsTestPagodaPaper = true;
        // 0 marks a free place. "blueprint=2,blueprint=5" puts 2 into the first and 5 into the
        // second; the last place takes whatever comes after.
        if (settings.PaperDataIndex1 == 0) settings.PaperDataIndex1 = id;
        else if (settings.PaperDataIndex2 == 0) settings.PaperDataIndex2 = id;
        else settings.PaperDataIndex3 = id;
    }
}
