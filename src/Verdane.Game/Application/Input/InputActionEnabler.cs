namespace Verdane.Game.Application;

/// <summary>Keeps some action assets enabled for as long as it is.</summary>
public sealed class InputActionEnabler : Component
{
    internal List<ActionAsset> actionAssets = [];

    protected override void OnEnable() => actionAssets.ForEach(asset => asset.Enable());

    protected override void OnDisable() => actionAssets.ForEach(asset => asset.Disable());
}
