/*
 * Finds the entry for the current device in deviceQualityDependents and passes its textureQuality,
 * as a number, to Display.TextureLevelsDropped.
 */
namespace Verdane.Game.Application;

/// <summary>Sets how much texture detail this kind of device keeps.</summary>
public sealed class DeviceQualitySetupStep : InitSequenceStep
{
    [Wired] internal DeviceQualityDependant defaultDeviceQuality;
    internal List<DeviceQualityDependant> deviceQualityDependents = [];

    public override ErrorType ErrorType => ErrorType.InitQuality;

    protected override void Run()
    {
        var quality = deviceQualityDependents.Find(entry => entry.device == DeviceDetector.CurrentDevice);
        // A missing entry is logged but does not fail the step: the default is used and start-up
        // goes on.
        if (quality is null)
            Log.Error($"Quality for this device doesn't exist. Using {defaultDeviceQuality.AssetName}.");
        Display.TextureLevelsDropped = (int)(quality ?? defaultDeviceQuality).textureQuality;
        base.Run();
    }
}
