namespace Verdane.Engine.Tests.Net;

/// <summary>Makes each copy of its object take some time to spawn, and counts them.</summary>
internal sealed class Slowness : NetComponent
{
    public static int Copies { get; set; }

    protected override void OnSpawned()
    {
        if (!IsProxy)
            return;

        Copies++;
        Thread.Sleep(3);
    }
}
