namespace Verdane.Game.Pellam;

/// <summary>Holds a thing with the strength of two hands while the other is on one of its parts.</summary>
public class PLMTwoHandStrength : Component
{
    public PLMGrabbable[] Others { get; set; } = [];

    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected override void OnCreate()
    {
        Grabbable = Require<PLMGrabbable>();
        Grabbable.HandGrabbed.Add((_, _) => Update());
        foreach (var other in Others)
        {
            other.HandGrabbed.Add((_, _) => Update());
            other.HandReleased.Add((_, _) => Update());
        }
    }

    private void Update() =>
        Grabbable.ForceTwoHandSettings = Array.Exists(Others, static other => other is { IsDestroyed: false, IsHandGrabbed: true });
}
