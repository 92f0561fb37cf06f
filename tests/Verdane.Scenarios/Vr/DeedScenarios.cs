namespace Verdane.Scenarios.Vr;

/// <summary>What a player does by hand with the things that stand about the island.</summary>
public class DeedScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerUsesWhatTheHandPointsAt() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);

        var door = Nearby.Nearest<TopDownDoorController>(game.Position);
        await game.TeleportBeside(door.SightPoint.Position, 1.4f);
        await game.LookAt(() => door.SightPoint.Position);
        await game.Seconds(0.8f);
        game.Screenshot("door-shut");
        await game.Press(Key.F);
        await game.Seconds(1.5f);
        game.Screenshot("door-open");
        await game.Frames(2);
        Assert.False(door.IsClosed);

        var stash = Stage.Find<StashStorageItemsController>()!;
        await game.TeleportBeside(stash.Transform.Position, 1.3f);
        await game.LookAt(() => stash.Transform.Position + Vector3.Up * 0.5f);
        await game.Seconds(0.8f);
        game.Screenshot("stash-shut");
        await game.Press(Key.F);
        await game.Seconds(1.5f);
        game.Screenshot("stash-open");
        await game.Frames(2);
    });
}
