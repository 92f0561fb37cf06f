namespace Verdane.Game.Hud;

/// <summary>The look and the manners of one kind of notification.</summary>
public sealed class NotificationPredefinedData : DataAsset
{
    [Wired] internal Template view;
    internal string? titleLocalizationKey;
    internal string? descriptionKey;
    internal SoundClip? sound;

    /// <summary>Its view comes to the front, so it need not wait for the windows to close.</summary>
    internal bool isShownOverWindows;

    public required Sprite DefaultIcon { get; init; }
    public required FontMaterialId DominantFontMaterialId { get; init; }

    /// <summary>A repeat of the newest or of a waiting notification is dropped.</summary>
    public bool IsRefreshable { get; internal set; }

    /// <summary>A repeat with the same title adds to the count of the one that is shown.</summary>
    public bool IsStackable { get; internal set; }

    public bool IsInView => isShownOverWindows || !HUDManager.IsCovered;

    public string Title => Resolve(titleLocalizationKey);
    public string Description => Resolve(descriptionKey);

    private static string Resolve(string? key) =>
        key is not null && LocalizationController.Instance.IsKeyInDictionary(key) ? LocalizationController.Text(key) : key ?? "";
}
