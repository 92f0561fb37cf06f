namespace Verdane.Development;

/// <summary>
/// Keeps a sphere near the local player, who starts and ends a recording by hitting it. From the first hit on it stays put.
/// </summary>
public sealed class PerformanceEnablerController : Component
{
    private const float StoppingDistance = 1.25f;

    /// <summary>From this far away the sphere comes a whole metre a frame.</summary>
    private const float MaxDeltaDistance = 30;

    [Wired] internal PerformanceMetricController performanceMetricController;

    /// <summary>What hits are counted on. It has a <see cref="ReceiveDamageEvents"/> and a visual.</summary>
    [Wired] internal Template damageReceiverGameObject;

    [Wired] internal SceneObject parent;
    internal Vector3 offset = new(0, 0.35f, 0.25f);
    internal bool shouldSpawnEnabler;
    internal Color recordingMaterialColor = Color.Red;
    internal Color waitingMaterialColor = Color.White;

    private SceneObject? sphere;
    private MeshVisual? sphereMeshRenderer;
    private bool isFollowingPlayer = true;

    public SceneObject? Sphere => sphere.OrNull();

    private static Transform? PlayerRoot => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot;

    public void ChangeTestState()
    {
        if (performanceMetricController.IsRecording)
            performanceMetricController.FinishRecord();
        else
            performanceMetricController.StartRecord();
        sphereMeshRenderer?.Tint = performanceMetricController.IsRecording ? recordingMaterialColor : waitingMaterialColor;
    }

    public void DisablePlayerFollowing() => isFollowingPlayer = false;

    protected override void OnCreate() => PlayerIdentity.OnLocalPlayerInstanceChange += CreateTestEnablerSphere;

    protected override void OnFrame()
    {
        if (!isFollowingPlayer || Sphere is not { } following || PlayerRoot is not { } player)
            return;

        var way = player.Position - following.Transform.Position;
        var distance = way.Length();
        if (distance > StoppingDistance)
            following.Transform.Position += way.Normalized * MathF.Min(distance / MaxDeltaDistance, 1);
    }

    protected override void OnDestroy() => PlayerIdentity.OnLocalPlayerInstanceChange -= CreateTestEnablerSphere;

    private void CreateTestEnablerSphere()
    {
        if (!shouldSpawnEnabler || PlayerRoot is not { } player)
            return;

        // Players come from a pool, and each time one does it is a new local player.
        sphere?.Destroy();
        sphere = damageReceiverGameObject.Instantiate(player.Position + offset, Quaternion.Identity, parent);
        sphereMeshRenderer = sphere.GetInChildren<MeshVisual>();
        var hits = sphere.Require<ReceiveDamageEvents>().onDamagedByLocal;
        hits.Add(ChangeTestState);
        hits.Add(DisablePlayerFollowing);
    }
}
