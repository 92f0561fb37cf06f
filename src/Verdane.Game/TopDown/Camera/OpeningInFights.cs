namespace Verdane.Game.TopDown;

/// <summary>Opens what hides the player further while somebody is after them, who would come out from behind it unseen.</summary>
public sealed class OpeningInFights : Component
{
    private const float MetresPerSecond = 8;

    [Wired] internal Camera view;
    internal float radius;

    private float usualRadius;

    protected override void OnStart() => usualRadius = view.FocusRadius;

    protected override void OnFrame() => view.FocusRadius =
        Scalar.Approach(view.FocusRadius, CloseQuarters.IsThreatened ? radius : usualRadius, Time.Delta * MetresPerSecond);
}
