/*
 * Creates item instances from templates at the local player's position, and does nothing when
 * there is no player. Fishes come all at once, while the other items come one by one from a
 * routine that waits between them.
 */
namespace Verdane.Development;

/// <summary>Has things appear around the player.</summary>
public sealed class DevItemsTools : Component
{
    private const float BlastForce = 4;
    private const float BlastRadius = 4;
    private const float Push = 2;
    private const float EyeHeight = 1.7f;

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
            fish.Transform.Pose = new Pose(player.MovementTransformRoot.Position + Vector3.Forward, Upwards);
            // Pulls the fish out at the place it was just given, so the pose must be set first.
            fish.Get<Fish>()?.PullOut(fish.Transform.Position);
        }

        DevReport.Say($"{collectableFishes.Count} fishes flop about.");
    }

    public void GenerateAllCollectableItem()
    {
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            StartRoutine(Drop(player));
    }

    /// <summary>
    /// Follows the player, as the position is read anew for each item. Four items with a delay of
    /// 0.5 take about two seconds.
    /// </summary>
    private IEnumerator<Wait> Drop(PlayerController player)
    {
        DevReport.Say($"{itemsToSpawn.Count} things are on their way.");
        foreach (var template in itemsToSpawn)
        {
            var item = ItemPrefabsCollection.Instance.GetItemInstance(template);
            item.Transform.Pose = new Pose(player.MovementTransformRoot.Position + Vector3.Up * EyeHeight, Upwards);
            item.ItemPhysics.SetGravity(true);
            // The blast starts about one unit below the item, well within its radius of 4, and so
            // throws it upwards. The random shift makes each item fly a little differently.
            var blast = item.Transform.Position + Vector3.Down + Rng.InSphere() * randomDirectionCoefficient;
            item.ItemPhysics.Body.Blast(BlastForce, blast, BlastRadius);
            // Adds a forward push, so that things land in front of the player.
            item.ItemPhysics.Body.Push(Push * player.Forward, PushKind.Impulse);
            yield return Wait.Seconds(delayBetweenDrop);
        }
    }
}
