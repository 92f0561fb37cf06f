/*
 * Reads the IL of an assembly's methods and constructors for the types they make. CallsOf walks
 * one body and yields each instruction that names a method, and In turns these into types. A type
 * comes up once for each place that makes it, so results repeat.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Verdane.Content.Tests;

/// <summary>Reads an assembly's compiled code for the types that it constructs or adds to objects itself.</summary>
internal static class TypesMadeInCode
{
    private const BindingFlags Members = ShippedContent.Declared | BindingFlags.Static;

    /// <summary>
    /// Two-byte codes have negative keys, as Value is a short: ceq, FE 01, is stored as -511. The
    /// lookup in CallsOf casts the same way.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    /// <summary>
    /// For newobj the type is the constructor's own. For a generic Add or GetOrAdd it is the first
    /// type argument, whatever class declares the method.
    /// </summary>
    public static IEnumerable<Type> In(Assembly assembly) =>
        from type in assembly.GetTypes()
        from method in type.GetMethods(Members).Concat<MethodBase>(type.GetConstructors(Members))
        from call in CallsOf(method)
        let made = call.Code == OpCodes.Newobj ? call.Target.DeclaringType
            : call.Target is { IsGenericMethod: true, Name: "Add" or "GetOrAdd" } ? call.Target.GetGenericArguments()[0]
            : null
        where made is not null
        select made;

    private static IEnumerable<(OpCode Code, MethodBase Target)> CallsOf(MethodBase method)
    {
        // Abstract methods have no body and yield nothing.
        var body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < body.Length;)
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            if (code.OperandType == OperandType.InlineMethod)
            {
                // A token may refer to type parameters of the method or its class, and can't be
                // resolved without them.
                var own = method.IsGenericMethod ? method.GetGenericArguments() : null;
                yield return (code, method.Module.ResolveMethod(
                    BitConverter.ToInt32(body, at),
                    method.DeclaringType!.GetGenericArguments(),
                    own)!);
            }

            // Each size must be exact, or the next operand byte would be read as an instruction. A
            // switch holds a count and then four bytes per target, so three targets take 16.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body, at),
                _ => 4,
            };
        }
    }
}
