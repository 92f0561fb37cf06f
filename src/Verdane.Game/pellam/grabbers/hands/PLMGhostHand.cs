namespace Verdane.Game.Pellam;

/// <summary>Shows where the controller is while the hand is held up elsewhere.</summary>
public sealed class PLMGhostHand : Component
{
    public float Threshold { get; set; } = 0.2f;

    public Transform? GhostHand { get; set; }

    public Transform? ActualHand { get; set; }

    public bool DisplayGhostHand { get; set; }
}
