namespace Valley.Foundation;

/// <summary>The column holds ids of rows of <typeparamref name="TRow"/>; 0 and below refer to none. The content build checks them.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ReferencesAttribute<TRow> : ReferencesAttribute
{
    public override Type Row => typeof(TRow);
}

public abstract class ReferencesAttribute : Attribute
{
    public abstract Type Row { get; }
}
