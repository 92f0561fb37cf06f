/*
 * Holds the naming and lookup rules that the finding, checking and writing steps share. The sender
 * name, parameter list and argument list come from here, so the method that an interceptor calls
 * matches the one that RemoteCall writes. Attributes and engine types are recognised by the text
 * of their full names.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Verdane.Generators;

/// <summary>Questions about symbols that the networking generator asks in several places.</summary>
internal static class NetSymbols
{
    public const string Namespace = "Verdane.Engine.Net";
    public const string Prefix = $"global::{Namespace}.";
    public const string Synced = $"{Namespace}.SyncedAttribute";
    public const string RemoteCall = $"{Namespace}.RemoteCallAttribute";

    /// <summary>
    /// Names start with `global::` and keep the `?` of reference types, so they resolve from any
    /// namespace and match the declared signatures.
    /// </summary>
    private static readonly SymbolDisplayFormat FullName =
        SymbolDisplayFormat.FullyQualifiedFormat
            .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    public static string Code(this ITypeSymbol type) => type.ToDisplayString(FullName);

    public static bool IsNet(this ITypeSymbol type, string name) =>
        type.Name == name && type.ContainingNamespace?.ToDisplayString() == Namespace;

    /// <summary>
    /// Climbs the base types until NetComponent itself, which counts too, or the end of the chain,
    /// which gives false.
    /// </summary>
    public static bool IsNetComponent(this ITypeSymbol? type) =>
        type is not null && (type.IsNet("NetComponent") || type.BaseType.IsNetComponent());

    /// <summary>
    /// Null ends the walk outwards, so a nested class passes only if its enclosing types are
    /// partial as well. One declaration is enough to inspect, since C# wants the modifier on all
    /// parts.
    /// </summary>
    public static bool IsPartial(this INamedTypeSymbol? type) => type is null || (type.ContainingType.IsPartial()
        && type.DeclaringSyntaxReferences[0].GetSyntax() is TypeDeclarationSyntax syntax
        && syntax.Modifiers.Any(SyntaxKind.PartialKeyword));

    /// <summary>The prefix lets the generator find every use of a remote call without binding the whole program.</summary>
    public static bool IsCallName(string name) => name.StartsWith("RPC_", StringComparison.OrdinalIgnoreCase);

    public static AttributeData? Attribute(this ISymbol symbol, string fullName) =>
        symbol.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == fullName);

    /// <summary>
    /// An argument left out of the attribute yields no value here, so the fallback has to stand for
    /// the attribute's own default.
    /// </summary>
    public static T Named<T>(this AttributeData attribute, string name, T fallback) =>
        attribute.NamedArguments.FirstOrDefault(pair => pair.Key == name).Value.Value is T value ? value : fallback;

    /// <summary>Finds the method that carries the attribute: this one, or one that it overrides.</summary>
    public static IMethodSymbol? DeclaredCall(this IMethodSymbol? method) =>
        method is null || method.Attribute(RemoteCall) is not null ? method : method.OverriddenMethod.DeclaredCall();

    /// <summary>
    /// `Door.RPC_Open` gives `SendDoor_RPC_Open`. Pass the attributed method, not an override, or
    /// the name will point to a sender that was never written.
    /// </summary>
    public static string SenderName(this IMethodSymbol call) => $"Send{call.ContainingType.Name}_{call.Name}";

    /// <summary>The method's parameters, named by position.</summary>
    public static string[] ParameterList(this IMethodSymbol call) =>
        call.Parameters.Select(p => $"{(p.RefKind == RefKind.In ? "in " : "")}{p.Type.Code()} a{p.Ordinal}").ToArray();

    /// <summary>
    /// Uses the same positional names as ParameterList, which also keeps a parameter called `call`
    /// from clashing with the sender's local.
    /// </summary>
    public static string Arguments(this IMethodSymbol call) => string.Join(", ", call.Parameters.Select(p => $"a{p.Ordinal}"));
}
