namespace Verdane.Engine.Physics;

/// <summary>A trigger and a collider that are near enough to be worth testing when either moves.</summary>
internal sealed class TriggerPair
{
    private int placeAtTrigger;
    private int placeAtOther;

    public ColliderEntry Trigger { get; set; } = null!;

    public ColliderEntry Other { get; set; } = null!;

    public bool IsTouching { get; set; }

    public int TestedAtStep { get; set; }

    public int EnteredAtStep { get; set; }

    /// <summary>Where it stands among the pairs of one of its two sides.</summary>
    public ref int PlaceAt(ColliderEntry side) => ref side == Trigger ? ref placeAtTrigger : ref placeAtOther;
}
