/*
 * Records one guide's progress; LocalSettingData appends these without replacing earlier ones.
 */
namespace Valley.Foundation;

public sealed class GuideStateData
{
    public int GuideID;
    public int GuideState;
    public bool IsComplete;
}
