namespace Valley.Interface;

/// <summary>The three roots under "UIRoot", from back to front.</summary>
public enum UILayer
{
    Bottom,
    Center,
    Top,
}
