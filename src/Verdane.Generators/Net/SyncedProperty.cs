/*
 * Implements one partial property on top of a slot field. The constructor gathers the symbol and
 * the attribute's options without judging them, and Check reports the first broken rule.
 * WriteMembers then writes the slot and accessors, and WriteDeclaration writes the statements in
 * DeclareState that fill the slot and attach the callback. The slot is null until those run, so
 * the accessors must cope with both states.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Verdane.Generators;

/// <summary>Checks one synced property and writes its implementation.</summary>
internal sealed class SyncedProperty
{
    private const string Prefix = NetSymbols.Prefix;

    private readonly IPropertySymbol symbol;
    private readonly AttributeData attribute;
    private readonly PropertyDeclarationSyntax syntax;
    private readonly bool isCollection;
    private readonly bool isText;
    private readonly bool isSmooth;
    private readonly int capacity;
    private readonly float accuracy;
    private readonly string? codec;
    private readonly string? callbackName;
    private readonly IMethodSymbol? callback;

    public SyncedProperty(IPropertySymbol symbol, AttributeData attribute)
    {
        this.symbol = symbol;
        this.attribute = attribute;
        // The implementing part must repeat the modifiers and accessors as written, and those are
        // read from the syntax.
        syntax = (PropertyDeclarationSyntax)symbol.DeclaringSyntaxReferences[0].GetSyntax();
        isCollection = symbol.Type.IsNet("NetList") || symbol.Type.IsNet("NetArray");
        isText = symbol.Type.SpecialType == SpecialType.System_String;
        isSmooth = attribute.Named("Smooth", false);
        capacity = attribute.Named("Capacity", 0);
        accuracy = attribute.Named("Accuracy", Codecs.DefaultAccuracy);
        // A collection's codec is that of its element, so `NetList<float>` gets a fixed-point
        // codec. Null is kept here for BrokenRule to report.
        codec = isText
            ? $"new {Prefix}TextCodec({capacity})"
            : Codecs.For(isCollection ? ((INamedTypeSymbol)symbol.Type).TypeArguments[0] : symbol.Type, accuracy);
        callbackName = attribute.Named<string?>("OnChange", null);
        callback = callbackName is null ? null : FindCallback(symbol.ContainingType);
    }

    private string Slot => $"synced{symbol.Name}";

    private string Type => symbol.Type.Code();

    /// <summary>Says all that two games must agree on to read each other's value.</summary>
    public string Layout => $"{symbol.Name} {Type} {codec} {capacity}";

    public Fault? Check() => BrokenRule() is { } rule ? Fault.InProperty(symbol, rule) : null;

    public void WriteMembers(CodeWriter code)
    {
        // A collection is its own slot; any other value is wrapped in a NetValue.
        code.Line($"private {(isCollection ? Type : $"{Prefix}NetValue<{Type}>")} {Slot};");
        code.Open($"{Words(syntax.Modifiers)}{Type} {symbol.Name}");
        var name = $"nameof({symbol.Name})";
        foreach (var accessor in syntax.AccessorList!.Accessors)
        {
            var head = $"{Words(accessor.Modifiers)}{accessor.Keyword.Text}";
            // Without a slot, a plain property goes through TemplateValue to its backing field and
            // can hold a starting value, while a collection has nothing to fall back on and
            // throws.
            if (isCollection)
                code.Line($"{head} => {Slot} ?? throw NotSpawned({name});");
            else if (accessor.IsKind(SyntaxKind.GetAccessorDeclaration))
                code.Line($"{head} => {Slot} is null ? TemplateValue(field!, {name}) : {Slot}.Value;");
            else
                code.Line($"{head} {{ if ({Slot} is null) field = TemplateValue(value, {name}); else {Slot}.Value = value; }}");
        }

        code.Close();
        // There is no smoothed value before the slot exists, so reading it early throws.
        if (isSmooth)
            code.Line($"public {Type} Smooth{symbol.Name} => ({Slot} ?? throw NotSpawned({name})).Smoothed;");

        code.Line();
    }

    public void WriteDeclaration(CodeWriter code)
    {
        var name = $"nameof({symbol.Name})";
        // Dropping `Net` from the type name gives the layout method, so `NetList` calls `List`. A
        // plain value passes the property itself as the last argument; at the first declaration
        // the slot is still null then, so the getter supplies the value from the backing field.
        var declare = isCollection
            ? $"{symbol.Type.Name.Substring("Net".Length)}({name}, {codec}, {capacity})"
            : $"{(isSmooth ? "SmoothValue" : "Value")}<{Type}>({name}, {codec}, {symbol.Name})";
        code.Line($"{Slot} = layout.{declare};");
        if (callback is null)
            return;

        // A callback with a parameter is wrapped in a lambda, so Previous is read when the change
        // is announced and not when the callback is attached.
        var action = callback.Parameters.Length == 0 ? callback.Name : $"() => {callback.Name}({Slot}.Previous)";
        code.Line($"layout.OnChange({Slot}, {action}, proxiesOnly: {(attribute.Named("ProxiesOnly", false) ? "true" : "false")});");
    }

    private string? BrokenRule()
    {
        if (!symbol.IsPartialDefinition || symbol.IsStatic || symbol.GetMethod is null)
            return "must be a partial instance property with a getter";

        // The two flags must agree: a collection has no setter, and everything else has one.
        if (isCollection != symbol.SetMethod is null)
            return isCollection ? "is a collection, so it takes no setter" : "needs a setter";

        if (codec is null)
            return $"has the type {symbol.Type.ToDisplayString()}, which cannot be sent";

        // Capacity goes with collections and text only: an int with 8 and a string with 0 both
        // fail.
        if ((isCollection || isText) != capacity > 0)
            return capacity > 0 ? "takes no Capacity" : "needs a Capacity";

        // Written as a negation so that NaN fails too.
        if (!(accuracy > 0))
            return "needs an Accuracy above zero";

        if (isSmooth && !Codecs.IsFixedPoint(symbol.Type))
            return "can only be Smooth as a float, a vector or a rotation";

        // A null callback alone may mean that none was asked for; it is a fault only when a name
        // was given.
        if (callbackName is not null && callback is null)
            return $"needs an instance method 'void {callbackName}()'{(isCollection ? "" : ", or one that takes the previous value")}";

        return null;
    }

    /// <summary>
    /// Looks in the class first and then up its bases, so the nearest suitable method wins and
    /// unsuitable overloads are passed over.
    /// </summary>
    private IMethodSymbol? FindCallback(INamedTypeSymbol? type) => type is null
        ? null
        : type.GetMembers(callbackName!).OfType<IMethodSymbol>().FirstOrDefault(CanBeCallback) ?? FindCallback(type.BaseType);

    /// <summary>
    /// A collection offers no previous value, so its callback takes no parameter. The default
    /// comparer ignores nullable annotations, so a `string?` parameter fits a `string` property.
    /// </summary>
    private bool CanBeCallback(IMethodSymbol method) => method is { IsStatic: false, ReturnsVoid: true } && method.Parameters.Length switch
    {
        0 => true,
        1 => !isCollection && SymbolEqualityComparer.Default.Equals(method.Parameters[0].Type, symbol.Type),
        _ => false,
    };

    /// <summary>
    /// Each word keeps a space after it, so the result can stand directly before a type or keyword,
    /// and no modifiers add nothing.
    /// </summary>
    private static string Words(SyntaxTokenList modifiers) => string.Concat(modifiers.Select(modifier => modifier.Text + " "));
}
