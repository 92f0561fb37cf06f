/*
 * A solo VR player is brought up to the camp's mirror, turned away and moved off, to check two
 * separate states: IsLive, which follows distance, and IsMirrorEnabled, which follows the gaze.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios;

public class MirrorScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerFindsThemselvesInTheCampsMirror() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        var mirror = Stage.Find<MirrorArea>()!.mirrorRenderer;
        Assert.False(mirror.IsLive);
        var glass = mirror.Transform;
        // Slightly beside the glass's axis and facing it, close enough for the mirror to go live.
        await game.TeleportTo(glass.Position + glass.Forward * 1.6f + glass.Right * 0.3f, facing: glass.Position);
        await game.Until(() => mirror.IsLive, timeout: 3);
        await game.LookAt(() => glass.Position + Vector3.Up * 0.2f);
        await game.Seconds(1);
        game.Screenshot("vr-mirror");
        await game.Frames(2);
        Assert.True(mirror.IsMirrorEnabled);
        await game.LookAt(() => glass.Position + glass.Forward * 5);
        // The player has not moved, so the gaze alone must have switched the drawing off.
        Assert.False(mirror.IsMirrorEnabled, "It draws the camp once more for nobody.");
        await game.TeleportTo(glass.Position + glass.Forward * 15);
        await game.Until(() => !mirror.IsLive, timeout: 3);
    });
}
