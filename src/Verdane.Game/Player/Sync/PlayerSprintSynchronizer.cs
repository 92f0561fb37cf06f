namespace Verdane.Game.Player;

/// <summary>Tells the other peers whether the player sprints, which they hear in its steps.</summary>
public sealed partial class PlayerSprintSynchronizer : NetComponent
{
    internal ISprintable sprintable = new NullSprintable();

    [Synced]
    public partial bool IsSprinting { get; set; }

    protected override void OnFrame()
    {
        if (HasAuthority)
            IsSprinting = sprintable.Sprinting;
    }
}
