namespace Verdane.Game.Player;

/// <summary>
/// Switches parts of a networked object off while it is far from the camera. The master can be made to keep some running.
/// </summary>
public sealed class DistanceFromCameraDisabler : NetComponent
{
    private const int FramesToCheck = 11;

    public readonly WiredEvent onActivate = new();

    internal List<ComponentWithBool> componentsWithBoolToDisable = [];
    internal List<GameObjectWithBool?> gameObjectsWithBoolToDisable = [];
    internal float minDistanceToDisable;

    /// <summary>Half the width of the sticky band, in squared metres.</summary>
    internal float histeresis = 1;

    internal Transform? targetOverride;

    private FrequencyChecker frequencyChecker = null!;
    private bool areElementsEnabled = true;
    private bool hasMasterChanged;

    protected override void OnCreate() => frequencyChecker = new FrequencyChecker(FramesToCheck);

    protected override void OnAuthorityChanged() => hasMasterChanged = true;

    protected override void OnFrame()
    {
        if (!frequencyChecker.CanProcess || CameraController.Current is not { } camera)
            return;
        var reach = minDistanceToDisable * minDistanceToDisable + (areElementsEnabled ? histeresis : -histeresis);
        var shouldBeEnabled = Vector3.DistanceSquared((targetOverride ?? Transform).Position, camera.Transform.Position) < reach;
        if (shouldBeEnabled == areElementsEnabled && !hasMasterChanged)
            return;
        hasMasterChanged = false;
        areElementsEnabled = shouldBeEnabled;
        SwitchElements(shouldBeEnabled);
    }

    private void SwitchElements(bool enabled)
    {
        var isMaster = RelayNetworkConnection.Runner is { IsMaster: true };
        foreach (var (behaviour, onlyForClient) in componentsWithBoolToDisable)
        {
            // A peer that has just become master may have switched these off as a client.
            behaviour?.Enabled = enabled || (onlyForClient && isMaster);
        }

        for (var index = 0; index < gameObjectsWithBoolToDisable.Count; index++)
        {
            if (gameObjectsWithBoolToDisable[index] is not { } entry)
                Log.Error($"Element {index} is null ", this);
            else if (!entry.SceneObject.Exists())
                Log.Error($"Element {index} is not null but .gameObject is ", this);
            else
                entry.SceneObject.SetActive(enabled || (entry.OnlyForClient && isMaster));
        }

        if (enabled)
            onActivate.Raise();
    }

    public sealed record ComponentWithBool(Component? Behaviour, bool OnlyForClient = false);

    public sealed record GameObjectWithBool(SceneObject? SceneObject, bool OnlyForClient = false);
}
