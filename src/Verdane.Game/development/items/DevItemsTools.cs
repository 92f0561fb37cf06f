/*
 * Takes instances of the listed templates from ItemPrefabsCollection and places them by the local
 * player; without a player nothing happens. Fishes appear in one go and are handed to PullOut,
 * while the other things come from the camera one after another in a routine, tossed up and ahead
 * if they have a body.
 */
namespace Verdane.Game.Development;

/// <summary>Has things appear around the player.</summary>
public sealed class DevItemsTools : Component
{
    private const float BlastForce = 4;
    private const float BlastRadius = 4;
    private const float Push = 2;

    internal List<Template> collectableFishes = [];
    internal List<Template> itemsToSpawn = [];
    internal float delayBetweenDrop = 0.5f;
    internal float randomDirectionCoefficient = 0.2f;

    private static readonly Quaternion Upwards = Quaternion.Look(Vector3.Up);

    public void ThrowFishes()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;

        foreach (var template in collectableFishes)
        {
            var fish = ItemPrefabsCollection.Instance.GetItemInstance(template);
            // Forward is the world's axis here, not the way the player faces.
            fish.Transform.Pose = new Pose(player.MovementTransformRoot.Position + Vector3.Forward, Upwards);
            fish.Get<Fish>()?.PullOut(fish.Transform.Position);
        }

        DevReport.Say($"{collectableFishes.Count} fishes flop about.");
    }

    public void GenerateAllCollectableItem()
    {
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            StartRoutine(Drop(player));
    }

    private IEnumerator<Wait> Drop(PlayerController player)
    {
        DevReport.Say($"{itemsToSpawn.Count} things are on their way.");
        foreach (var template in itemsToSpawn)
        {
            var item = ItemPrefabsCollection.Instance.GetItemInstance(template);
            // Read anew for each thing, so the drops follow a player who moves or turns meanwhile.
            var camera = player.Camera.Transform;
            item.Transform.Pose = new Pose(camera.Position, Upwards);
            if (item.Get<Body>() is { } body)
            {
                // The blast sits one unit below the thing and so drives it upwards; the random
                // shift tilts the throw, and a coefficient of 0 leaves it straight.
                var blast = item.Transform.Position + Vector3.Down + Rng.InSphere() * randomDirectionCoefficient;
                body.Blast(BlastForce, blast, BlastRadius);
                body.Push(Push * camera.Forward, PushKind.Impulse);
            }

            // At the default of 0.5, ten things appear over 4.5 seconds.
            yield return Wait.Seconds(delayBetweenDrop);
        }
    }
}
