namespace Valley.Interface;

public enum ECountry { Chinese, America, TaiWan }

public static partial class VqTools
{
    /// <summary>For whose rules this edition is made, wherever it runs.</summary>
    public static ECountry GetAppCountryInfo() => ECountry.Chinese;
}
