namespace Verdane.Game.TopDown;

/// <summary>Aims at the look point with anything in the hands. The other sources narrow this down.</summary>
public class TopDownDefaultAimingController : Component, IAimingController
{
    [Wired] internal IPlayerLookPointable lookPointController;

    public virtual bool IsActive => true;

    public virtual Quaternion LookRotationOffset => Quaternion.Identity;

    protected virtual bool IsRange => true;

    public Vector3 GetAimDirection() => (lookPointController.GetPlayerLookPoint(IsRange) - Transform.Position).Flat;
}
