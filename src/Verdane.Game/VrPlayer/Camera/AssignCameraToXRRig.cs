using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts the gameplay camera on a rig that stands in the scene from the start.</summary>
public sealed class AssignCameraToXRRig : Component
{
    /// <summary>The first there is, unless it is set.</summary>
    internal PLMCameraRig? localrig;

    protected override void OnStart() => CameraController.Instance.SetCamToTarget((localrig ?? Stage.Find<PLMCameraRig>())?.Transform);
}
