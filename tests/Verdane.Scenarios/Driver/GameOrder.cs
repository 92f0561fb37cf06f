using System.Reflection;

namespace Verdane.Scenarios;

/// <summary>Everything a game's process is told, as one JSON argument.</summary>
/// <param name="ScriptToken">The metadata token of the script's method in this assembly.</param>
/// <param name="Peer">Which of the scenario's players this is, from 0.</param>
/// <param name="RealTime">Games that meet must share the wall clock.</param>
internal sealed record GameOrder(GameSetup Setup, int ScriptToken, string Folder, int Peer, int PlayerCount, bool RealTime, int RelayPort)
{
    public static int TokenOf(Script script) =>
        script.Target?.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0
            ? throw new ArgumentException("A script cannot capture variables: it runs in another process.", nameof(script))
            : script.Method.MetadataToken;

    public Script ResolveScript()
    {
        var method = (MethodInfo)typeof(GameOrder).Module.ResolveMethod(ScriptToken)!;
        return method.CreateDelegate<Script>(method.IsStatic ? null : Activator.CreateInstance(method.DeclaringType!, nonPublic: true));
    }
}
