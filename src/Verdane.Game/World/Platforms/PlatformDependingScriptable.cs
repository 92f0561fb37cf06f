namespace Verdane.Game.World;

/// <summary>Picks a data asset by platform.</summary>
public sealed class PlatformDependingScriptable : GraphicPlatformChanger<DataAsset>
{
    public DataAsset? CurrentScriptable { get; set; }

    protected override void Apply(DataAsset asset) => CurrentScriptable = asset;
}
