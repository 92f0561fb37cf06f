namespace Verdane.Content.Builds;

/// <summary>The Chinese release, which shows less gore and has rooms of its own. Each difference stands beside what it concerns.</summary>
public static class RegionalRelease
{
    /// <summary>To be set before the game boots.</summary>
    public static bool IsChinese { get; set; }

    /// <summary>Adds the record of a difference, and gives what it concerns the form of this release.</summary>
    internal static void AddRegional(this SceneObject owner, ChinaReleaseSwitcher switcher) => owner.Add(switcher).Apply(IsChinese);

    internal static void AddRegionalIcon(this Image image, Sprite chinese) =>
        image.Object.AddRegional(new ChinaReleaseImageChanger { imagesToChange = [new(image, chinese, image.Sprite!)] });

    internal static void AddToBoot(SceneObject root)
    {
        root.AddRegional(new ChinaReleaseRegionListChanger
        {
            regionsList = NetworkRegions.All,
            normalRegions = NetworkRegions.Worldwide,
            chinaRegions = [NetworkRegions.China],
        });
        root.AddRegional(new ChinaReleaseRelayAppSettingsChanger
        {
            normalSettings = new(AppIdRelay: "", FixedRegion: "", Server: ""),
            chinaSettings = new(AppIdRelay: "", NetworkRegions.China.Region, Server: ""),
        });
        root.AddRegional(new ChinaReleaseSpriteAtlasesChanger { spriteAssetsToChange = [new(Icons.Map.Name, Icons.Compass, Icons.Map)] });
    }
}
