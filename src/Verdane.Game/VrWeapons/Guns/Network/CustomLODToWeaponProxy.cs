namespace Verdane.Game.VrWeapons;

/// <summary>Rests the parts of other players' weapons that nobody can make out from here.</summary>
public sealed class CustomLODToWeaponProxy : Component
{
    [Wired] internal WeaponBehavior weaponBehavior;
    internal List<Component> components = [];
    internal int checkerInterval = 20;

    private FrequencyChecker frequencyChecker = null!;
    private bool shouldEnableComponents = true;

    protected override void OnCreate() => frequencyChecker = new FrequencyChecker(checkerInterval, 0, 10);

    protected override void OnFrame()
    {
        if (!frequencyChecker.CanProcess)
            return;

        // A weapon that has come back into this player's hands is awake again.
        var isNear = weaponBehavior.IsOwnedLocally || weaponBehavior.OwnersPlayerController.OrNull() is not { IsFarAway: true };
        if (isNear == shouldEnableComponents)
            return;
        shouldEnableComponents = isNear;
        foreach (var component in components)
            component.Enabled = isNear;
    }
}
