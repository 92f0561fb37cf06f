/*
 * Reacts to a container's two events: a change of its open status plays a sound and moves the lid,
 * and the coming despawn makes the model sink. The animator is enabled only for a while after each
 * lid change if it starts out disabled. OnDisable undoes the sinking, so the object can be shown
 * again at its resting place.
 */
namespace Verdane.Game.Items;

/// <summary>A container's lid and its sounds, and its sinking into the ground when it goes.</summary>
public sealed class OpenableContainerEffect : Component, IMotionDriver
{
    public static readonly BoolParameter IsOpened = new("isOpened");

    /// <summary>Without one, content wires <see cref="ShowOpen"/> to whatever opens the container.</summary>
    internal IOpenableContainer? openableContainer;

    [Wired] internal Transform openableModel;
    internal MotionPlayer? animator;
    internal bool disableAnimatorInAwake = true;
    internal float timeToDisableAnimator = 1;
    internal List<Collider> collidersToDisable = [];
    internal ItemPhysicsController? itemPhysicsController;
    internal float fallSpeed;
    internal float fallDistance;
    internal SoundSource? source;
    internal SoundClip? openingClip;
    internal SoundClip? closingClip;

    private Vector3 restingPosition;
    private Routine? animatorStop;

    public IEnumerable<MotionParameter> DrivenParameters => [IsOpened];

    public void SetAnimatorActive(bool isActive) => animator?.Enabled = isActive;

    public void ShowOpen(bool isOpened)
    {
        if (!Object.IsActiveInHierarchy)
            return;
        source?.PlayOnce(isOpened ? openingClip : closingClip);
        if (animator is null)
            return;
        // A stop still pending from the last change would cut this motion short. With a delay of 1
        // second, closing 0.8 seconds after opening would leave the lid only 0.2 seconds to move.
        animatorStop?.Stop();
        SetAnimatorActive(true);
        animator.Set(IsOpened, isOpened);
        animatorStop = StartRoutine(StopAnimatorLater());
    }

    protected override void OnCreate()
    {
        if (disableAnimatorInAwake)
            SetAnimatorActive(false);
        // Taken before any sinking, since OnDisable puts the model back here.
        restingPosition = openableModel.LocalPosition;
        openableContainer?.OnOpenStatusChanged += ShowOpen;
        openableContainer?.OnBeforeDespawn += StartSinking;
    }

    protected override void OnDisable()
    {
        openableModel.LocalPosition = restingPosition;
        SetSolid(true);
    }

    private void SetSolid(bool isSolid)
    {
        foreach (var collider in collidersToDisable)
            collider.Enabled = isSolid;
        // Gravity goes off together with the colliders, which might otherwise be all that holds
        // the body up; Sink alone then moves the model.
        itemPhysicsController?.SetGravity(isSolid);
    }

    private void StartSinking()
    {
        SetSolid(false);
        StartRoutine(Sink());
    }

    private IEnumerator<Wait> Sink()
    {
        // A world position, so the model sinks straight down even under a rotated parent.
        var start = openableModel.Position;
        // Scaling by frame time keeps the pace independent of frame rate: a distance of 2 at speed
        // 0.5 takes about 4 seconds.
        for (var depth = 0f; depth <= fallDistance; depth += fallSpeed * Time.Delta)
        {
            openableModel.Position = start + Vector3.Down * depth;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> StopAnimatorLater()
    {
        yield return Wait.Seconds(timeToDisableAnimator);
        SetAnimatorActive(false);
    }
}
