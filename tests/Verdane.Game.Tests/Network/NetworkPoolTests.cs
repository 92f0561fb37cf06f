/*
 * Floods a pool with 600 copies of one template, hands them all back, and checks that the pool
 * shrinks over the following frames yet still serves usable objects.
 */
using Verdane.Game.Network;

namespace Verdane.Game.Tests.Network;

public sealed class NetworkPoolTests : EngineTest
{
    [Fact]
    public void AFloodDoesNotFillTheMemoryForGood()
    {
        var template = new Template("Thing", static root => root.Add(new NetObject()));
        NetSettings.Templates = new NetTemplates([template]);
        var pool = new SceneObject("Pool").Add(new NetworkPool());
        pool.FillPool();

        var flood = Acquire(600);
        foreach (var copy in flood)
            pool.ReleaseInstance(copy, isSceneObject: false);
        var taken = Acquire(1);
        Step(300);

        Assert.Equal([flood[0]], taken);
        // The 401 are the copy taken again plus 400 kept of the 599 idle ones, so the 450 requests
        // below outrun the idle stock.
        Assert.Equal(401, flood.Count(static copy => copy.Exists()));
        Assert.All(Acquire(450), static copy => Assert.True(copy is { IsDestroyed: false, Object.IsActive: true }));

        List<NetObject> Acquire(int count) => [.. Enumerable.Range(0, count).Select(_ => pool.AcquireInstance(template, default))];
    }
}
