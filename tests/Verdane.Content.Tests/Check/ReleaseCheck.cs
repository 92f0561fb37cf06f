using Verdane.Game.Development;

namespace Verdane.Content.Tests;

/// <summary>Looks at what players get.</summary>
public class ReleaseCheck : EngineTest
{
    [Fact]
    public void NoReleaseHoldsDeveloperTools()
    {
        var tools = typeof(DevPanelInGame).Namespace;
        Assert.Empty(ShippedContent.Get().GameObjects().Select(thing => thing.GetType()).Where(type => type.Namespace == tools).Distinct());
    }
}
