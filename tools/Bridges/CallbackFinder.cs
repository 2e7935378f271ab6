/*
 * Walks the public types of a namespace and collects the delegate types and list items that their
 * visible members mention; both dictionaries are complete once LookThrough has returned.
 * LookThrough visits namespaces and nested types, LookAtMembers goes over the members of one type,
 * and LookAt sorts each type met there. LookAt may go back to LookAtMembers for a generic type of
 * the game, and _seen ends that circle.
 */
using Microsoft.CodeAnalysis;

namespace Valley.Bridges;

/// <summary>Finds every type of callback that the public members of the game ask for, and whatever lies in the lists that they hand out.</summary>
internal sealed class CallbackFinder
{
    private const string Own = "Valley";
    private const int MostArguments = 4;

    private readonly HashSet<ITypeSymbol> _seen = new(SymbolEqualityComparer.Default);

    /// <summary>By their names, so that the same game always gives the same text.</summary>
    public SortedDictionary<string, INamedTypeSymbol> Found { get; } = new(StringComparer.Ordinal);

    public SortedDictionary<string, ITypeSymbol> Items { get; } = new(StringComparer.Ordinal);

    public void LookThrough(INamespaceOrTypeSymbol home)
    {
        foreach (INamespaceOrTypeSymbol inner in home.GetMembers().OfType<INamespaceOrTypeSymbol>())
        {
            // An open generic type is passed over, as its members speak of T; LookAt reaches it in
            // closed form, such as with int for T.
            if (inner is INamedTypeSymbol { DeclaredAccessibility: Accessibility.Public, IsGenericType: false } type) LookAtMembers(type);
            if (inner is INamespaceSymbol or { DeclaredAccessibility: Accessibility.Public }) LookThrough(inner);
        }
    }

    private void LookAtMembers(INamedTypeSymbol type)
    {
        if (!_seen.Add(type)) return;
        foreach (ISymbol member in type.GetMembers().Where(member => member.DeclaredAccessibility is Accessibility.Public or Accessibility.Protected or Accessibility.ProtectedOrInternal))
        {
            switch (member)
            {
                case IMethodSymbol { IsGenericMethod: false } method:
                    foreach (IParameterSymbol parameter in method.Parameters) LookAt(parameter.Type);
                    LookAt(method.ReturnType);
                    break;
                case IPropertySymbol property: LookAt(property.Type); break;
                case IFieldSymbol field: LookAt(field.Type); break;
                case IEventSymbol happening: LookAt(happening.Type); break;
            }
        }
    }

    /// <summary>A signal of the game is generic: its callbacks show only where it is used.</summary>
    private void LookAt(ITypeSymbol type)
    {
        // An array is no named type, so its elements must be taken here, before the next line
        // returns.
        if (type is IArrayTypeSymbol { ElementType: var element } && IsClosed(element)) Items[NameOf(element)] = element;
        if (type is not INamedTypeSymbol named || !IsClosed(named)) return;
        // If a member has the game's type Signal<int>, and that one takes an Action<int>,
        // LookAtMembers is called on Signal<int> and global::System.Action<int> is found.
        // Assigning by key lets the same type turn up repeatedly.
        if (named.TypeKind == TypeKind.Delegate && CanPass(named.DelegateInvokeMethod!)) Found[NameOf(named)] = named;
        else if (named is { Name: "List" or "IReadOnlyList" or "IEnumerable" or "IReadOnlyCollection" or "RepeatedField", TypeArguments.Length: 1 })
            Items[NameOf(named.TypeArguments[0])] = named.TypeArguments[0];
        else if (named.IsGenericType && named.ContainingAssembly.Name.StartsWith(Own, StringComparison.Ordinal)) LookAtMembers(named);
    }

    public static string NameOf(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// False for T, for List&lt;T[]&gt; and for a named type that isn't public through all its
    /// containing types, which other assemblies couldn't name.
    /// </summary>
    private static bool IsClosed(ITypeSymbol type) => type switch
    {
        ITypeParameterSymbol => false,
        IArrayTypeSymbol array => IsClosed(array.ElementType),
        INamedTypeSymbol named => IsOpenToAll(named) && named.TypeArguments.All(IsClosed),
        _ => true,
    };

    private static bool IsOpenToAll(INamedTypeSymbol type) =>
        type.DeclaredAccessibility == Accessibility.Public && (type.ContainingType is null || IsOpenToAll(type.ContainingType));

    /// <summary>
    /// A ref struct such as Span&lt;int&gt; can't be boxed, and a delegate with five parameters is
    /// one over the limit.
    /// </summary>
    private static bool CanPass(IMethodSymbol invoke) =>
        invoke.Parameters.Length <= MostArguments && invoke.Parameters.All(one => one.RefKind == RefKind.None && !one.Type.IsRefLikeType);
}
