namespace Verdane.Game.World;

/// <summary>A location that comes and goes, and is unlocked by appearing.</summary>
public sealed class DynamicLocation : Location
{
    public override LocationData LocationData => GetLocationData();

    public override bool IsAccessible => IsUnlocked && IsLive;

    protected override void OnEnable() =>
        PlayerSaveController.CurrentPlayerSave.TryUnlockLocation(id, !PlayerSaveController.CurrentPlayerSave.IsPvp);
}
