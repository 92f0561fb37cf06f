namespace Verdane.Game.World;

/// <summary>A place that the player can travel to once they have unlocked it.</summary>
public class Location : Component
{
    internal int id;
    internal string locationNameKey = "";
    [Wired] internal MapAgent mapAgent;

    /// <summary>Where travellers arrive, if not at this object.</summary>
    internal Transform? customLocationPosition;

    private LocationData? locationData;

    public int Id => id;

    public MapAgent MapAgent => mapAgent;

    public virtual LocationData LocationData => locationData ??= GetLocationData();

    public virtual bool IsAccessible => IsUnlocked;

    public bool IsUnlocked => PlayerSaveController.CurrentPlayerSave.IsUnlockedLocation(id);

    /// <summary>Some builds let the map take the player to locked locations too.</summary>
    public bool IsOpenOnMap => GlobalSettings.applicationSettings.CanTeleportToUnlockedLocation || IsUnlocked;

    public LocationData GetLocationData() =>
        new(id, LocalizationController.Text(locationNameKey), (customLocationPosition ?? Transform).Position);

    protected override void OnCreate() => LocalizationController.Instance.onLanguageChange += ForgetName;

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= ForgetName;

    private void ForgetName() => locationData = null;
}
