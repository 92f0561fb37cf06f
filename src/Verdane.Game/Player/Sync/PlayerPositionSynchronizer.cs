namespace Verdane.Game.Player;

/// <summary>For a player whose capsule walks away from its root: brings the root along once they are far apart.</summary>
/// <remarks>It comes before all else in a physics step, so that nothing which is shown between two steps sees a jump.</remarks>
[RunOrder(int.MinValue)]
public sealed class PlayerPositionSynchronizer : Component
{
    [Wired] internal CharacterCapsule characterController;
    [Wired] internal PlayerController playerController;

    /// <summary>What must stay where it is when the root moves, the capsule included.</summary>
    internal List<Transform> childsToSynchronize = [];

    internal float treshold = 100;

    /// <summary>A player from the pool begins where its root is put.</summary>
    protected override void OnEnable() => characterController.Transform.SetLocal(Vector3.Zero, Quaternion.Identity);

    protected override void OnPhysicsStep()
    {
        var capsule = characterController.Transform;
        if (!playerController.HasAuthority || capsule.LocalPosition.Length() <= treshold)
            return;

        var drift = (capsule.Position - Transform.Position).Flat;
        Transform.Position += drift;
        foreach (var child in childsToSynchronize)
            child.Position -= drift;
    }
}
