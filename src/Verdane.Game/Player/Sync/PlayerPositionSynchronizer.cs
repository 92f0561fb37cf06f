namespace Verdane.Game.Player;

/// <summary>For a player whose capsule walks apart from its root: brings the root along once they are far apart.</summary>
public sealed class PlayerPositionSynchronizer : Component
{
    [Wired] internal CharacterCapsule characterController;
    [Wired] internal PlayerController playerController;

    /// <summary>What must stay where it is when the root moves, the capsule included.</summary>
    internal List<Transform> childsToSynchronize = [];

    internal float treshold = 100;

    protected override void OnFrame()
    {
        base.OnFrame();
        var capsule = characterController.Transform;
        if (!playerController.HasAuthority || capsule.LocalPosition.Length() <= treshold)
            return;

        var wasEnabled = characterController.Enabled;
        characterController.Enabled = false;
        var drift = (capsule.Position - Transform.Position).Flat;
        Transform.Position += drift;
        foreach (var child in childsToSynchronize)
            child.Position -= drift;
        characterController.Enabled = wasEnabled;
    }
}
