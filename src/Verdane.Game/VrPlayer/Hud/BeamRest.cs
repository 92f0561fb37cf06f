using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts out the hands' beams for as long as there is something to watch.</summary>
public sealed class BeamRest : Component
{
    /// <summary>The scene can change meanwhile, and its beams with it.</summary>
    protected override void OnFrame() => PLMInputModule.Current?.IsAtRest = true;

    protected override void OnDisable() => PLMInputModule.Current?.IsAtRest = false;
}
