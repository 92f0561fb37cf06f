using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts a dot where each hand's beam meets a screen.</summary>
public sealed class UIDotController : Component
{
    /// <summary>How far the dot is before the screen, which would hide it otherwise.</summary>
    private const float Lift = 0.004f;

    [Wired] internal SceneObject UIPointerObjectLeft;
    [Wired] internal SceneObject UIPointerObjectRight;

    protected override void OnBeforeRender()
    {
        if (PLMInputModule.Current is not { } module)
            return;

        for (var index = 0; index < module.Pointers.Count; index++)
        {
            var pointer = module.Pointers[index];
            var dot = pointer.HandSide == PLMHandSide.Left ? UIPointerObjectLeft : UIPointerObjectRight;
            dot.SetActive(pointer.CurrentUIElement is not null);
            dot.Transform.Position = pointer.PointerWorldPosition - pointer.Transform.Forward * Lift;
        }
    }
}
