/*
 * Finds the engine's public static settings of primitive types by reflection, changes them, and
 * checks that GameLoop.Reset brings back the values they had before. A new setting of this kind is
 * thus covered without a change here.
 */
using System.Reflection;
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class GameLoopTests : EngineTest
{
    /// <summary>What the program finds out about its machine, or was started with, outlives a game.</summary>
    private static readonly Type[] _ofTheProgram = [typeof(Background), typeof(DrawQuality), typeof(SoundMixer)];

    [Fact]
    public void After_a_reset_no_setting_is_left_of_the_last_game()
    {
        PropertyInfo[] settings = [.. typeof(GameLoop).Assembly.GetExportedTypes().Except(_ofTheProgram)
            .SelectMany(type => type.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(property => property.SetMethod is { IsPublic: true } && property.PropertyType.IsPrimitive)];
        string[] fresh = Show();
        // Flags are flipped and numbers become 7, converted to the setting's own type.
        foreach (PropertyInfo setting in settings) setting.SetValue(null, setting.GetValue(null) is bool on ? !on : Convert.ChangeType(7, setting.PropertyType, null));
        GameLoop.Reset();
        // This guards against a search that finds nothing, since two empty lists would be equal
        // too.
        Assert.Contains("Clock.TimeScale = 1", fresh);
        Assert.Equal(fresh, Show());

        string[] Show() => [.. settings.Select(setting => $"{setting.DeclaringType!.Name}.{setting.Name} = {setting.GetValue(null)}")];
    }
}
