namespace Verdane.Game.Application;

/// <summary>The texture detail for one kind of device.</summary>
public sealed class DeviceQualityDependant : DataAsset
{
    internal DeviceType device;
    internal TextureQuality textureQuality;
}
