namespace Verdane.Game.Pellam;

/// <summary>Holds what touches its triggers.</summary>
public class PLMTriggerGrabbableBag : PLMGrabbableBag
{
    /// <summary>Whether distances go by the colliders inside, rather than by grab points.</summary>
    public bool UseColliderDistance { get; set; } = true;
}
