/*
 * Turns the container of the menu characters about the vertical axis, either by dragging or by a
 * timed turn to a set angle. ChangeTargetRotation notes the starting rotation and time, and
 * OnFrame works out each step from them until the time is up. A drag or a reset clears isRotating
 * first, so that the timed turn does not overwrite it on the next frame.
 */
namespace Verdane.Game.Appearance;

/// <summary>The turntable of the menu character.</summary>
public sealed class MenuModelsRotator : Component, IDragTarget
{
    private const float DegreesPerPixel = 0.6f;

    internal float backRotation = 145;
    internal float defaultRotation = 15;
    internal float rotationTime = 0.25f;

    private float rotateBeginTime;
    private Quaternion rotationAtBegin;
    private float targetRotation;
    private bool isRotating;

    private static Transform Container => MenuModelsController.Instance.characterModel.charactersContainer.Transform;

    public void ChangeRotation(MenuModelCamMode mode)
    {
        Object.SetActive(true);
        ChangeTargetRotation(mode == MenuModelCamMode.Back ? backRotation : defaultRotation);
    }

    public void ChangeTargetRotation(float degrees)
    {
        isRotating = true;
        rotateBeginTime = Time.UnscaledNow;
        rotationAtBegin = Container.LocalRotation;
        targetRotation = degrees;
    }

    public void Rotate(float degrees) => Container.LocalRotation *= Yaw(degrees);

    public void SetRotationToDefault()
    {
        CancelAutoRotation();
        Container.Rotation = Yaw(defaultRotation);
    }

    public void OnOutfitsActivityChanged(bool active)
    {
        if (!active)
            SetRotationToDefault();
    }

    public void CancelAutoRotation() => isRotating = false;

    public void OnDragStart(UiPointer pointer) => CancelAutoRotation();

    /// <summary>
    /// A Delta.X of 100 turns the container by -60 degrees.
    /// </summary>
    public void OnDragMove(UiPointer pointer) => Rotate(-pointer.Delta.X * DegreesPerPixel);

    public void OnDragEnd(UiPointer pointer) { }

    /// <summary>Every screen shares the one character, so the next finds it facing forwards.</summary>
    protected override void OnDisable()
    {
        // Container is reached through the controller, so without an instance there is nothing to
        // turn back.
        if (MenuModelsController.HasInstance)
            SetRotationToDefault();
    }

    protected override void OnFrame()
    {
        if (!isRotating)
            return;

        // Measured from the start, not from the last frame: 0.1 seconds into a turn of 0.25 gives
        // 0.4 of the way. Clamping makes the last step land on the target.
        var progress = Scalar.Clamp01((Time.UnscaledNow - rotateBeginTime) / rotationTime);
        Container.LocalRotation = Quaternion.Slerp(rotationAtBegin, Yaw(targetRotation), progress);
        isRotating = progress < 1;
    }

    private static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Scalar.ToRadians);
}
