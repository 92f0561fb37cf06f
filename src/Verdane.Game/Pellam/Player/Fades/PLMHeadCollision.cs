/*
 * Looks for colliders around the head at each physics step, leaving out triggers and layers
 * outside LayerMask. The first step with a hit within OuterRadius starts a fade to black, and the
 * first without one clears the view. A second test with EyeRadius sets IsColliding, only if the
 * player is to be pushed back.
 */
namespace Verdane.Game.Pellam;

/// <summary>Darkens the view while the head is near or inside something solid.</summary>
public sealed class PLMHeadCollision : Component
{
    /// <summary>
    /// Reused at each step to avoid allocating. Only whether anything was hit matters, so one slot
    /// is enough for the eyes.
    /// </summary>
    private readonly Collider[] near = new Collider[20];
    private readonly Collider[] inside = new Collider[1];

    /// <summary>
    /// In levels a second: at 5, going from clear to black takes 0.2 seconds.
    /// </summary>
    public float FadeSpeed { get; set; } = 5;

    public float OuterRadius { get; set; } = 0.1f;

    public float EyeRadius { get; set; } = 0.015f;

    public LayerMask LayerMask { get; set; }

    public PLMScreenFade? ScreenFade { get; set; }

    [Wired] public PLMPlayerController Player { get; set; }

    /// <summary>1 when nothing is near, 0 when something is.</summary>
    public float DistanceToMostClosePoint { get; private set; } = 1;

    /// <summary>The eyes themselves are inside something.</summary>
    public bool IsColliding { get; private set; }

    protected override void OnPhysicsStep()
    {
        if (!Player.HeadCollisionPushesBack && ScreenFade is null)
            return;

        var head = Transform.Position;
        // Read before the property is overwritten, as it is the only memory of the last step.
        var wasNear = DistanceToMostClosePoint == 0;
        var isNear = Probe.OverlapSphere(head, OuterRadius, near, LayerMask, triggers: false) > 0;
        DistanceToMostClosePoint = isNear ? 0 : 1;
        IsColliding = isNear && Player.HeadCollisionPushesBack
            && Probe.OverlapSphere(head, EyeRadius, inside, LayerMask, triggers: false) > 0;
        // Acts only on a change, since each call of Fade stops the running routine and starts
        // another.
        if (isNear && !wasNear)
            ScreenFade?.Fade(1, FadeSpeed);
        else if (wasNear && !isNear)
            ScreenFade?.Clear();
    }
}
