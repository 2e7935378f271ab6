/// <summary>
/// Offers one static method with an empty body, so calling it changes nothing.
/// </summary>
public static class HotfixCheck
{
    public static void Log() { }
}
