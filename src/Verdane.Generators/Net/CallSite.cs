/*
 * Finds the uses of remote calls and writes the interceptors that replace them. MightBe filters by
 * name alone, From binds each candidate and gives null, a fault or a site, and WriteInterceptors
 * joins the sites into one source. A site holds strings instead of symbols, so two faultless runs
 * over the same code compare equal.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Verdane.Generators;

/// <summary>A place that calls a remote call. An interceptor turns it from running the method into sending it.</summary>
internal sealed record CallSite(string Attribute, string Parameters, string Body, Fault? Fault)
{
    public static bool MightBe(SyntaxNode node) => node is IdentifierNameSyntax name && NetSymbols.IsCallName(name.Identifier.ValueText);

    public static CallSite? From(GeneratorSyntaxContext context, CancellationToken cancellation)
    {
        var name = context.Node;
        // The name was only a hint: a variable or an unresolved name drops out here.
        if (context.SemanticModel.GetSymbolInfo(name, cancellation).Symbol is not IMethodSymbol method)
            return null;

        if (method.ContainingType.TypeKind == TypeKind.Interface)
            return Misuse(name, "cannot be made through an interface: give the interface a plain method that makes it");

        // For an override, the method is the one bound at the site and the call is the attributed
        // one it descends from, which names the sender.
        if (method.DeclaredCall() is not { } call)
            return null;

        // In `door.RPC_Open()` the invocation wraps the whole member access; in a bare
        // `RPC_Open()` it wraps the name itself.
        var callee = name.Parent is MemberAccessExpressionSyntax or MemberBindingExpressionSyntax ? name.Parent : name;
        if (callee.Parent is not InvocationExpressionSyntax invocation)
            return IsInNameOf(callee) ? null : Misuse(name, "would only run locally as a delegate: call it from a lambda or a method");

        // An override that calls its base wants the inherited body, not a second message.
        if (callee is MemberAccessExpressionSyntax { Expression: BaseExpressionSyntax })
            return null;

        var attribute = context.SemanticModel.GetInterceptableLocation(invocation, cancellation)!.GetInterceptsLocationAttributeSyntax();
        // An interceptor of an instance method takes the receiver as its `this` parameter, so one
        // int argument gives `this global::Game.Door target, int a0`.
        var parameters = string.Join(", ", method.ParameterList().Prepend($"this {method.ContainingType.Code()} target"));
        return new CallSite(attribute, parameters, $"target.{call.SenderName()}({call.Arguments()})", null);
    }

    public static string WriteInterceptors(IEnumerable<CallSite> sites)
    {
        var code = new CodeWriter();
        code.Open("namespace System.Runtime.CompilerServices");
        code.Line("[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]");
        // File-local, so it cannot clash with the same attribute declared in another generated
        // file.
        code.Open("file sealed class InterceptsLocationAttribute : Attribute");
        code.Line("public InterceptsLocationAttribute(int version, string data) { }");
        code.Close();
        code.Close();
        code.Open("namespace Verdane.Generated");
        code.Open("file static class RemoteCallSites");
        // The number only keeps the method names unique: Site0, Site1 and so on.
        var number = 0;
        foreach (var site in sites)
        {
            code.Line(site.Attribute);
            code.Line($"public static void Site{number++}({site.Parameters}) => {site.Body};");
        }

        return code.Finish();
    }

    private static CallSite Misuse(SyntaxNode use, string rule) => new("", "", "", Fault.InUse(use, rule));

    /// <summary>
    /// From the callee, the three parents of a nameof operand are the argument, the argument list
    /// and the invocation.
    /// </summary>
    private static bool IsInNameOf(SyntaxNode node) =>
        node.Parent?.Parent?.Parent is InvocationExpressionSyntax { Expression: IdentifierNameSyntax { Identifier.ValueText: "nameof" } };
}
