namespace Verdane.Content.Clips;

/// <summary>The upper-body clips of one kind of firearm. Firing starts and ends on the aim, reloading on the hold.</summary>
public sealed record GunMoves(MotionClip Hold, MotionClip Aim, MotionClip Fire, MotionClip Reload)
{
    /// <summary>How far through <see cref="Reload"/> its event comes.</summary>
    public const float ReloadedAt = 0.9f;
}
