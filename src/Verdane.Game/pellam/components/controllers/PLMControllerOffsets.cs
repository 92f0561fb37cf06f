namespace Verdane.Game.Pellam;

/// <summary>How the right hand lies in each kind of controller. Runtimes do not agree on where a controller is.</summary>
public sealed class PLMControllerOffsets : DataAsset
{
    public Dictionary<PLMControllerType, PLMDevicePoseOffset> OpenXR { get; init; } = [];

    public Dictionary<PLMControllerType, PLMDevicePoseOffset> OtherRuntimes { get; init; } = [];

    public PLMDevicePoseOffset? GetDeviceOffset(PLMHandSide side) => GetDeviceOffset(PLMInputManager.Instance.GetController(side).ControllerType);

    public PLMDevicePoseOffset? GetDeviceOffset(PLMControllerType type) =>
        (PLMInputManager.Instance.IsOpenXR ? OpenXR : OtherRuntimes).GetValueOrDefault(type);
}
