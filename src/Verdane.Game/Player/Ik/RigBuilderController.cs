namespace Verdane.Game.Player;

/// <summary>Puts rigs into a character's stack and takes them out. Rigs are costly, so only a few characters get them at once.</summary>
public sealed class RigBuilderController : Component
{
    private const int MaxNumberOfActiveRigs = 2;
    private const int MaxNumberOfActiveRigBuilders = 5;

    [Wired] internal RigStack rigBuilder;

    private bool isInitialized;

    /// <summary>The stacks that are switched on in this process.</summary>
    public static int ActivatedRigBuilders { get; private set; }

    public int ActivatedRigs => rigBuilder.Rigs.Count;

    private bool HasRoom =>
        ActivatedRigs < MaxNumberOfActiveRigs && (rigBuilder.Enabled || ActivatedRigBuilders < MaxNumberOfActiveRigBuilders);

    public void Init()
    {
        if (!isInitialized && rigBuilder.Enabled)
            ActivatedRigBuilders++;
        isInitialized = true;
    }

    public void ActivateRigInRigbuilder(Rig rig, bool activate)
    {
        Init();
        if (!activate)
            rigBuilder.Rigs.Remove(rig);
        else if (HasRoom && !rigBuilder.Rigs.Contains(rig))
            rigBuilder.Rigs.Add(rig);

        if (rigBuilder.Enabled == ActivatedRigs > 0)
            return;
        rigBuilder.Enabled = ActivatedRigs > 0;
        ActivatedRigBuilders += rigBuilder.Enabled ? 1 : -1;
    }

    protected override void OnDestroy()
    {
        if (isInitialized && rigBuilder.Enabled)
            ActivatedRigBuilders--;
    }
}
