namespace Verdane.Game.Player;

/// <summary>
/// Takes rigs out of a character's stack, and switches the stack off with the last. Rigs are costly, so none is ever put back.
/// </summary>
public sealed class RigBuilderController : Component
{
    [Wired] internal RigStack rigBuilder;

    private bool isInitialized;

    /// <summary>The stacks that are switched on in this process, for the profiler.</summary>
    public static int ActivatedRigBuilders { get; private set; }

    public int ActivatedRigs => rigBuilder.Rigs.Count;

    public void Init()
    {
        if (!isInitialized && rigBuilder.Enabled)
            ActivatedRigBuilders++;
        isInitialized = true;
    }

    public void ActivateRigInRigbuilder(Rig rig, bool activate, bool build = false)
    {
        if (activate)
            return;
        Init();
        if (!rigBuilder.Rigs.Remove(rig) || ActivatedRigs > 0 || !rigBuilder.Enabled)
            return;
        rigBuilder.Enabled = false;
        ActivatedRigBuilders--;
    }

    protected override void OnDestroy()
    {
        if (isInitialized && rigBuilder.Enabled)
            ActivatedRigBuilders--;
        base.OnDestroy();
    }
}
