/*
 * Creates one template after another in a solo game, lets each live for a second and removes it by
 * the way it came: the network runner, the pool or plain instantiation. Nothing is asserted here,
 * so a template passes by staying silent.
 */
namespace Verdane.Scenarios;

/// <summary>The part of the content check that needs a running game. Like any scenario, it fails on a logged error.</summary>
public class TemplateScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Vr)]
    public Task EveryTemplateLivesForASecond(BuildKind build) => Scenario.Run(new GameSetup { Build = build }, async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        var runner = RelayNetworkConnection.Runner!;
        var networked = GameAreas.NetTemplates(FrontEnd.Current);
        var spot = Places.Shore.Arrival.Position;
        // The player templates of all build kinds are left out, not only that of the build in
        // play.
        foreach (var template in Template.All.Except(Enum.GetValues<BuildKind>().Select(build => FrontEnd.Of(build).PlayerTemplate)))
        {
            Log.Info($"Trying {template}");
            var isNetworked = networked.Contains(template);
            // Being networked is tested before being pooled, and the removal below asks in the
            // same order.
            var copy = isNetworked ? runner.Spawn(template, spot).Object
                : template.Prototype.Get<PrefabPoolElementController>() is null ? template.Instantiate(spot, Quaternion.Identity)
                : PrefabPoolController.Instance.InstantiateFromPool(template, spot, Quaternion.Identity);
            await game.Seconds(1);
            // A copy may be gone by itself within the second, and then there is nothing to give
            // back.
            if (!copy.Exists())
                continue;

            if (isNetworked)
                runner.Despawn(copy.Require<NetObject>());
            else if (copy.Get<PrefabPoolElementController>() is null)
                copy.Destroy();
            else
                PrefabPoolController.Instance.DestroyPoolElement(copy);
        }
    });
}
