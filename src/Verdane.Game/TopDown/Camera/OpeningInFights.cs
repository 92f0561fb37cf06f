namespace Verdane.Game.TopDown;

/// <summary>
/// While somebody is after the player, walls and roofs open further, and in front of the attackers too: they would come out from behind
/// them unseen.
/// </summary>
public sealed class OpeningInFights : Component
{
    private const float MetresPerSecond = 8;

    [Wired] internal Camera view;
    internal float radius;

    private float usualRadius;

    protected override void OnStart() => usualRadius = view.FocusRadius;

    protected override void OnFrame()
    {
        var wanted = CloseQuarters.IsThreatened ? radius : usualRadius;
        view.FocusRadius = Scalar.Approach(view.FocusRadius, wanted, Time.Delta * MetresPerSecond);
        view.OthersInFocus.Clear();
        var threats = CloseQuarters.Threats;
        for (var i = 0; i < threats.Count; i++)
        {
            if (threats[i].Exists() && view.Focus.Exists() && Vector3.Distance(threats[i].Position, view.Focus.Position) < radius)
                view.OthersInFocus.Add(threats[i]);
        }
    }
}
