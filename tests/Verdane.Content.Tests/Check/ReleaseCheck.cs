/*
 * Checks that the assembly of the developers' tools reaches players neither as an object in the
 * shipped content nor as a direct or indirect reference of the desktop program.
 */
using System.Reflection;
using Verdane.Desktop;
using Verdane.Development;

namespace Verdane.Content.Tests;

/// <summary>Looks at what players get.</summary>
public class ReleaseCheck : EngineTest
{
    [Fact]
    public void NoReleaseHoldsDeveloperTools()
    {
        var tools = typeof(DevPanelInGame).Assembly;
        Assert.DoesNotContain(tools, ShippedContent.Get().GameObjects().Select(thing => thing.GetType().Assembly));
        Assert.DoesNotContain(tools, PartsOf(typeof(GameWindow).Assembly, []));
    }

    private static HashSet<Assembly> PartsOf(Assembly program, HashSet<Assembly> found)
    {
        // Add returns false for an assembly already in the set, which ends the recursion where
        // several parts share a reference.
        if (found.Add(program))
        {
            foreach (var part in program.GetReferencedAssemblies().Where(part => part.Name!.StartsWith(nameof(Verdane), StringComparison.Ordinal)))
                PartsOf(Assembly.Load(part), found);
        }

        return found;
    }
}
