/*
 * Keeps a pose for each pair of controller type and runtime, and picks one by the type and by what
 * PLMInputManager says is running. Null means that there is no pose, and PLMControllerOffset then
 * takes zero for it.
 */
namespace Verdane.Game.Pellam;

/// <summary>How the right hand lies in each kind of controller. Runtimes do not agree on where a controller is.</summary>
public sealed class PLMControllerOffsets : DataAsset
{
    public PLMDevicePoseOffset? Oculus { get; init; }

    public PLMDevicePoseOffset? WMR { get; init; }

    public PLMDevicePoseOffset? OculusSteamVR { get; init; }

    public PLMDevicePoseOffset? WMRSteamVR { get; init; }

    public PLMDevicePoseOffset? ReverbG2SteamVR { get; init; }

    public PLMDevicePoseOffset? CosmosSteamVR { get; init; }

    public PLMDevicePoseOffset? ViveSteamVR { get; init; }

    public PLMDevicePoseOffset? KnucklesSteamVR { get; init; }

    public PLMDevicePoseOffset? OculusOpenXR { get; init; }

    public PLMDevicePoseOffset? WMROpenXR { get; init; }

    public PLMDevicePoseOffset? ReverbG2OpenXR { get; init; }

    public PLMDevicePoseOffset? CosmosOpenXR { get; init; }

    public PLMDevicePoseOffset? ViveOpenXR { get; init; }

    public PLMDevicePoseOffset? KnucklesOpenXR { get; init; }

    /// <summary>
    /// Needs a controller in that hand, since its type is read at once.
    /// </summary>
    public PLMDevicePoseOffset? GetDeviceOffset(PLMHandSide side) => GetDeviceOffset(PLMInputManager.Instance.GetController(side).ControllerType);

    /// <summary>
    /// Only Oculus and WMR have a pose for when neither runtime is reported. Vive gives ViveOpenXR
    /// under OpenXR, but null with neither.
    /// </summary>
    public PLMDevicePoseOffset? GetDeviceOffset(PLMControllerType type) => type switch
    {
        PLMControllerType.Oculus => Choose(OculusSteamVR, OculusOpenXR, Oculus),
        PLMControllerType.WMR => Choose(WMRSteamVR, WMROpenXR, WMR),
        PLMControllerType.ReverbG2 => Choose(ReverbG2SteamVR, ReverbG2OpenXR, null),
        PLMControllerType.Cosmos => Choose(CosmosSteamVR, CosmosOpenXR, null),
        PLMControllerType.Vive => Choose(ViveSteamVR, ViveOpenXR, null),
        PLMControllerType.Knuckles => Choose(KnucklesSteamVR, KnucklesOpenXR, null),
        _ => null,
    };

    /// <summary>
    /// SteamVR is asked first and wins if both are reported. An unset pose stays null and is not
    /// replaced by that of another runtime.
    /// </summary>
    private static PLMDevicePoseOffset? Choose(PLMDevicePoseOffset? steamVR, PLMDevicePoseOffset? openXR, PLMDevicePoseOffset? other) =>
        PLMInputManager.Instance.IsSteamVR ? steamVR : PLMInputManager.Instance.IsOpenXR ? openXR : other;
}
