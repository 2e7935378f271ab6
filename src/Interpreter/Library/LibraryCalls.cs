namespace Valley.Interpreter;

/// <summary>Those calls into the standard library that cannot go by reflection, or that have to know the module's types.</summary>
internal static class LibraryCalls
{
    public static void AddTo(Redirections calls)
    {
        TypeCalls.AddTo(calls);
        AttributeCalls.AddTo(calls);
        InvokerCalls.AddTo(calls);
        EnumCalls.AddTo(calls);
        DelegateCalls.AddTo(calls);
        NullableCalls.AddTo(calls);
        TextCalls.AddTo(calls);
        SpanCalls.AddTo(calls);
        SpanSearches.AddTo(calls);
        PlaceCalls.AddTo(calls);
        LockCalls.AddTo(calls);
        AsyncCalls.AddTo(calls);
        JsonCalls.AddTo(calls);
    }
}
