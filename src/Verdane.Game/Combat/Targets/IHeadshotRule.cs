namespace Verdane.Game.Combat;

/// <summary>Decides which shots at a body count as headshots. Each front-end judges in its own way.</summary>
public interface IHeadshotRule
{
    /// <param name="direction">The way that the shooter aimed.</param>
    /// <param name="shooter">Where the shooter stands.</param>
    bool IsHeadshot(in CastHit hit, Vector3 direction, Vector3 shooter);

    /// <summary>The hit box that a headshot is taken to have struck.</summary>
    Collider HitboxOfHeadshot(Collider struck);
}
