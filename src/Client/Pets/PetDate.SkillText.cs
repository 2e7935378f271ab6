using System.Globalization;
using System.Text.RegularExpressions;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class PetDate
{
    private const string NotFound = "没有找到";

    /// <summary>Fills the places [1] to [4] of a text with what they are worth at this level; a % inside makes a percentage.</summary>
    /// <param name="Upgrade">Whether to add what the last level brought.</param>
    public string GetskillValue(int translateId, int petId, int lv, bool Upgrade)
    {
        if (SqliteHelper.DB.FindRow<Pet>(petId) is not { } pet) return NotFound;
        string text = AnalysisInTranslate.GetTableInTranslate(translateId);
        foreach (string piece in text.Split('[').Skip(1).Where(piece => piece.Contains(']')))
        {
            string place = piece[..piece.IndexOf(']')];
            text = text.Replace($"[{place}]", Describe(place, pet, lv, Upgrade));
        }
        return text;
    }

    /// <summary>What the last level brought rises green behind its number: its brackets would be lost in those around the share of the attack.</summary>
    public static string PaintGains(string text) => Gain().Replace(text, " <color=#7FEA9B>↑$1</color>");

    public double Calculate1(double SkillValue, double FixationPro, double SkillMultiple, int lv) =>
        Thousandths(SkillValue) + Thousandths(FixationPro) * Growth(SkillMultiple, lv);

    public double Calculate2(double SkillValueGrow, double GrowPro, double SkillMultipleGrow, int lv) =>
        Calculate1(SkillValueGrow, GrowPro, SkillMultipleGrow, lv);

    public double Calculate3(double AtypiaPer1, double buffMultiple1, int lv) => Thousandths(AtypiaPer1) * Growth(buffMultiple1, lv);

    public double Calculate4(double AtypiaPer2, double buffMultiple2, int lv) => Calculate3(AtypiaPer2, buffMultiple2, lv);

    [GeneratedRegex(@"\(\+([^()]*)\)")]
    private static partial Regex Gain();

    private static double Growth(double aLevel, int lv) => Thousandths(aLevel) * (lv - 1) + 1;

    private static double Thousandths(double value) => Math.Round(value / 1000, 3);

    private string Describe(string place, Pet pet, int lv, bool withGain)
    {
        double value = ValueOf(place, pet, lv), gain = value - ValueOf(place, pet, lv - 1);
        string unit = place.Contains('%') ? "%" : "";
        return withGain ? $"{Number(value)}(+{Number(gain)})" : Number(value);

        string Number(double number)
        {
            double shown = Math.Round(number, 3) * (unit.Length > 0 ? 100 : 1);
            return shown.ToString("G15", CultureInfo.InvariantCulture) + unit;
        }
    }

    /// <summary>Of several digits in one place the highest counts.</summary>
    private double ValueOf(string place, Pet pet, int lv)
    {
        if (place.Contains('4')) return Calculate4(pet.AtypiaPer2, pet.buffMultiple2, lv);
        if (place.Contains('3')) return Calculate3(pet.AtypiaPer1, pet.buffMultiple1, lv);
        if (place.Contains('2')) return Calculate2(pet.SkillValueGrow, pet.GrowPro, pet.SkillMultipleGrow, lv);
        return place.Contains('1') ? Calculate1(pet.SkillValue, pet.FixationPro, pet.SkillMultiple, lv) : 0;
    }
}
