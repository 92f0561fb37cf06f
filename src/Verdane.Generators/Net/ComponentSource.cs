/*
 * Writes the generated part of a class whose members carry the networking attributes. From runs
 * for each marked member but goes on for only one of them, wraps the marked properties and methods
 * in SyncedProperty and RemoteCall, and keeps the first fault. Without a fault, Write asks the
 * wrappers for their code in turn; with one, the text stays empty and NetGenerator reports the
 * fault instead.
 */
using Microsoft.CodeAnalysis;

namespace Verdane.Generators;

/// <summary>The generated half of one networked component. It holds only text, so an unchanged component is not emitted again.</summary>
internal sealed record ComponentSource(string FileName, string Text, Fault? Fault)
{
    private const string Prefix = NetSymbols.Prefix;

    /// <summary>
    /// Builds the source of the member's class, or null unless this is its first networked member: once a class is enough.
    /// </summary>
    public static ComponentSource? From(ISymbol member)
    {
        var type = member.ContainingType;
        var marked = type.GetMembers().Where(IsMarked);
        // With marked members A, B and C in that order, only A passes, so the class yields one
        // source and its file name is added once.
        if (!SymbolEqualityComparer.Default.Equals(marked.FirstOrDefault(), member))
            return null;

        var properties = marked.OfType<IPropertySymbol>().Select(p => new SyncedProperty(p, p.Attribute(NetSymbols.Synced)!)).ToList();
        var calls = marked.OfType<IMethodSymbol>().Select(m => new RemoteCall(m, m.Attribute(NetSymbols.RemoteCall)!)).ToList();
        // Tried in the order class, properties, calls; the queries are lazy, so checking stops at
        // the first fault.
        var fault = CheckClass(member)
            ?? properties.Select(property => property.Check()).FirstOrDefault(found => found is not null)
            ?? calls.Select(call => call.Check()).FirstOrDefault(found => found is not null);

        // Hint names do not accept angle brackets, so `Game.Box<T>` becomes `Game.Box[T].g.cs`.
        var fileName = type.ToDisplayString().Replace('<', '[').Replace('>', ']') + ".g.cs";
        return new ComponentSource(fileName, fault is null ? Write(type, properties, calls) : "", fault);
    }

    private static bool IsMarked(ISymbol member) =>
        member.Attribute(member is IPropertySymbol ? NetSymbols.Synced : NetSymbols.RemoteCall) is not null;

    private static Fault? CheckClass(ISymbol member)
    {
        const string Rule = "must be in a partial class that derives from NetComponent";
        if (member.ContainingType.IsNetComponent() && member.ContainingType.IsPartial())
            return null;

        return member is IPropertySymbol ? Fault.InProperty(member, Rule) : Fault.InCall(member, Rule);
    }

    private static string Write(INamedTypeSymbol type, List<SyncedProperty> properties, List<RemoteCall> calls)
    {
        var code = new CodeWriter();
        code.Open($"namespace {type.ContainingNamespace.ToDisplayString()}");
        OpenType(code, type);
        properties.ForEach(property => property.WriteMembers(code));
        calls.ForEach(call => call.WriteSender(code));

        // Covers the type name and each member's layout in order, so renaming, retyping or
        // swapping two properties changes the hash. The emitted expression mixes in the base hash,
        // so a change in a base class also reaches its heirs.
        var layout = properties.Select(property => property.Layout).Concat(calls.Select(call => call.Layout));
        var hash = NameHash.Of(string.Join("\n", layout.Prepend(type.ToDisplayString())));
        code.Line($"protected override uint LayoutHash => unchecked(base.LayoutHash * {NameHash.Prime} ^ {hash});");

        // With no properties the override is left out, and the inherited DeclareState runs alone.
        if (properties.Count > 0)
        {
            code.Open($"protected override void DeclareState({Prefix}NetLayout layout)");
            // Inherited state is declared first, so a base class's entries come before those of
            // its heirs.
            code.Line("base.DeclareState(layout);");
            properties.ForEach(property => property.WriteDeclaration(code));
            code.Close();
        }

        if (calls.Count > 0)
        {
            code.Open($"protected override void ReceiveCall(ref {Prefix}IncomingCall call)");
            code.Open("switch (call.Id)");
            calls.ForEach(call => call.WriteReceiver(code));
            code.Close();
            // Each case ends in a return, so the base is asked only about ids this class does not
            // know.
            code.Line("base.ReceiveCall(ref call);");
        }

        return code.Finish();
    }

    private static void OpenType(CodeWriter code, INamedTypeSymbol type)
    {
        // Recursion opens the outermost type first, and the blocks stay open for the members that
        // Write adds.
        if (type.ContainingType is { } outer)
            OpenType(code, outer);

        var typeParameters = type.TypeParameters.IsEmpty ? "" : $"<{string.Join(", ", type.TypeParameters.Select(p => p.Name))}>";
        code.Open($"partial class {type.Name}{typeParameters}");
    }
}
