/*
 * Swaps the view between the gameplay camera and two development cameras, of which one is on at a
 * time. EnableCamera takes over on its first call: it saves what the gameplay camera draws, cuts
 * that down, and listens to the key. Later calls only change cameras, until DisableCamera puts
 * everything back. The physics step moves this object after the player, and only for the
 * third-person camera.
 */
namespace Verdane.Development;

/// <summary>Looks at the local player from outside: from behind, or from a stick held out in front.</summary>
public sealed class DevCameraController : Component
{
    /// <summary>Has a camera on it or below it.</summary>
    [Wired] internal Template selfieStickObject;
    [Wired] internal Camera thirdPersonCamera;

    /// <summary>The share of the way to the player that the camera goes in each physics step.</summary>
    internal float thirdPersonCameraSpeed = 0.1f;

    internal ActionReference? changeMapButton;

    /// <summary>What the gameplay camera still draws meanwhile, and how far, since nobody sees it.</summary>
    internal LayerMask cullingMask = LayerMask.None;
    internal float clippingDistance = 1;

    private Camera mainCamera = null!;
    private Camera? currentCamera;
    private bool isCameraActive;
    private LayerMask defaultCullingMask;
    private float defaultClippingDistance;

    public event Action? OnCammeraChange;

    /// <summary>
    /// Keeps the transform once found and looks it up again when OrNull gives nothing. It stays
    /// null while there is no local player, and the cameras then refuse to start.
    /// </summary>
    public Transform? Player => field = field.OrNull() ?? PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot;

    public SceneObject SpawnedSelfieStick => field ??= selfieStickObject.Instantiate();

    /// <summary>
    /// Reading this for the first time also spawns the stick.
    /// </summary>
    public Camera SelfieStickCamera => field ??= SpawnedSelfieStick.GetInChildren<Camera>(includeInactive: true)!;

    public float CameraFOV => Current.FieldOfView;

    public Vector3 CameraOffset => Current.Transform.LocalPosition;

    /// <summary>
    /// Falls back on the third-person camera before any was chosen, so the field of view and offset
    /// can be read at any time. DisableCamera leaves the last choice in place.
    /// </summary>
    private Camera Current => currentCamera ?? thirdPersonCamera;

    public void EnableThirdPersonCamera() => EnableCamera(thirdPersonCamera);

    public void EnableSelfieStickCamera()
    {
        if (Player is null)
            return;

        // Places the stick anew at each call. OnPhysicsStep does not move it, so it stays behind
        // when the player walks off.
        SetSelfieStickPosition();
        EnableCamera(SelfieStickCamera);
    }

    public void EnableCamera(Camera camera)
    {
        if (Player is null)
            return;

        // Taking over twice would save the cut-down layers and distance as the defaults, and would
        // add the key's handler a second time.
        if (isCameraActive)
        {
            ChangeCamera(camera);
            return;
        }

        isCameraActive = true;
        (defaultCullingMask, defaultClippingDistance) = (mainCamera.Layers, mainCamera.Far);
        (mainCamera.Layers, mainCamera.Far) = (cullingMask, clippingDistance);
        CameraDistanceChanger.Instance.SetCameraDistanceChangeEnable(false);
        changeMapButton?.Action?.Performed += ChangeCamera;
        ChangeCamera(camera);
    }

    public void DisableCamera()
    {
        // OnDisable comes here too, even if no development camera was ever on. The defaults are
        // then unset and must not reach the gameplay camera.
        if (!isCameraActive)
            return;

        isCameraActive = false;
        Current.Object.SetActive(false);
        (mainCamera.Layers, mainCamera.Far) = (defaultCullingMask, defaultClippingDistance);
        CameraDistanceChanger.Current?.SetCameraDistanceChangeEnable(true);
        changeMapButton?.Action?.Performed -= ChangeCamera;
    }

    public void ChangeCamera(Camera camera)
    {
        // Off comes before on, so that choosing the current camera again leaves it on.
        Current.Object.SetActive(false);
        camera.Object.SetActive(true);
        currentCamera = camera;
        OnCammeraChange?.Invoke();
    }

    public void ChangeCamera(BoundAction action)
    {
        if (Current == thirdPersonCamera)
            EnableSelfieStickCamera();
        else
            EnableThirdPersonCamera();
    }

    public void ChangeFOV(float change)
    {
        if (isCameraActive)
            Current.FieldOfView += change;
    }

    public void ChangeOffset(float x, float y, float z)
    {
        if (isCameraActive)
            Current.Transform.LocalPosition += new Vector3(x, y, z);
    }

    /// <summary>Puts it a step ahead of the player, looking back.</summary>
    public void SetSelfieStickPosition()
    {
        // Needs a player, which EnableSelfieStickCamera checks before it calls this.
        var stick = SpawnedSelfieStick.Transform;
        stick.Position = Player!.Position + Player.Forward + Vector3.Up;
        stick.LookAt(Player.Position + Vector3.Up);
    }

    protected override void OnCreate() => mainCamera = CameraController.Instance.MainCamera;

    protected override void OnPhysicsStep()
    {
        if (!isCameraActive || Current != thirdPersonCamera || Player is not { } player)
            return;

        // With a share of 0.1 a gap of 10 shrinks to 9 after one step and to 8.1 after two. The
        // clamp keeps a higher speed from overshooting the player.
        var share = Scalar.Clamp01(thirdPersonCameraSpeed);
        Transform.Pose = new Pose(
            Vector3.Mix(Transform.Position, player.Position, share),
            Quaternion.Mix(Transform.Rotation, player.Rotation, share));
        thirdPersonCamera.Transform.LookAt(player.Position + Vector3.Up);
    }

    protected override void OnDisable() => DisableCamera();
}
