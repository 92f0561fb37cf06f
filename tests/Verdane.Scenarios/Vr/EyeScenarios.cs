namespace Verdane.Scenarios.Vr;

public class EyeScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task TheIslandIsSeenFromHeadHeight() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        Assert.Equal(1.68f, Camera.Main!.Transform.Position.Y - game.Position.Y, 0.05f);
        game.Screenshot("vr-island");
        await game.Frames(2);
    });
}
