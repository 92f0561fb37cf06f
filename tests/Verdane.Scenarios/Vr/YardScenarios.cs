using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Scenarios.Vr;

public class YardScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerTriesAPistolInThePracticeYard() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        var pistol = Stage.Find<PLMRayCastPistol>()!;
        var bench = pistol.Transform.Position;
        await game.TeleportTo(Island.OnGround(bench + Vector3.Forward * 0.75f), facing: bench);
        await game.Seconds(1);
        await game.LookAt(() => bench + Vector3.Left * 0.5f);
        await game.RightHand.PutDown();
        await game.LookAt(pistol);
        await game.Seconds(0.5f);
        game.Screenshot("vr-yard-bench");
        await game.Frames(2);

        await game.RightHand.Take(pistol.Grabbable);
        await game.Seconds(0.5f);
        game.Screenshot("vr-yard-pistol");
        await game.Frames(2);
        await game.LeftHand.Pull(pistol.CockingHandle!, 0.042f);
        Assert.True(pistol.IsBulletChambered);

        var figure = Stage.FindAll<HingeJoint>().First(hinge => hinge.Object.Name == "Figure");
        await game.LookAt(() => figure.Transform.Position + Vector3.Up * 0.9f);
        await game.Seconds(0.4f);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.1f);
        game.Screenshot("vr-yard-shot");
        await game.Seconds(2);
        game.Screenshot("vr-yard-hit");
        await game.Frames(2);
        Assert.True(figure.Angle < -60);
    });
}
