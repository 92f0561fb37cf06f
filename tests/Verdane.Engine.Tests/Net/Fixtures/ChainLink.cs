namespace Verdane.Engine.Tests.Net;

/// <summary>Looks at the next link as it spawns, which takes some time. It notes how many copies spawn inside one another.</summary>
internal sealed partial class ChainLink : NetComponent
{
    private static int depth;

    public static int Deepest { get; set; }

    [Synced]
    public partial ChainLink? Next { get; set; }

    public int Spawns { get; private set; }

    protected override void OnSpawned()
    {
        if (!IsProxy)
            return;

        Spawns++;
        Deepest = Math.Max(Deepest, ++depth);
        Thread.Sleep(3);
        Assert.True(Next is null or { IsSpawned: true });
        depth--;
    }
}
