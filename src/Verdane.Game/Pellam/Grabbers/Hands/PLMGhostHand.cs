/*
 * Checks every 0.1 seconds while enabled whether GhostHand is more than Threshold away from
 * ActualHand, and shows or hides it accordingly.
 */
namespace Verdane.Game.Pellam;

/// <summary>Shows where the controller is while the hand is held up elsewhere.</summary>
public sealed class PLMGhostHand : Component
{
    private const float Interval = 0.1f;

    public float Threshold { get; set; } = 0.2f;

    /// <summary>Rides on the controller.</summary>
    [Wired] public Transform GhostHand { get; set; }

    [Wired] public Transform ActualHand { get; set; }

    public bool DisplayGhostHand { get; set; }

    protected override void OnStart()
    {
        // Inactive children count too, since the ghost may start hidden and must not bump into
        // things once shown.
        foreach (var collider in GhostHand.Object.GetAllInChildren<Collider>(includeInactive: true))
            collider.Enabled = false;
    }

    protected override void OnEnable() => CallEvery(Interval, Check);

    protected override void OnDisable()
    {
        CancelCalls();
        // The repeating check has just been cancelled, so nothing else here would hide it.
        GhostHand.Object.SetActive(false);
    }

    private void Check()
    {
        if (DisplayGhostHand)
            GhostHand.Object.SetActive(Vector3.Distance(GhostHand.Position, ActualHand.Position) > Threshold);
    }
}
