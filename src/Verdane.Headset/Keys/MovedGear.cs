namespace Verdane.Headset;

/// <summary>
/// Has each number go on drawing what it used to draw, wherever that was hung since. Whoever presses the number of an empty place with a
/// weapon in hand leaves it there, and seldom meant to.
/// </summary>
internal sealed class MovedGear
{
    private readonly int?[] movedTo = new int?[BodyPlaces.Holsters];

    /// <summary>How often anything was moved, the last of it, and the key of its new place.</summary>
    public (int Count, string Name, int Key) Latest { get; private set; } = (0, "", 0);

    /// <summary>The place that the player means by a number.</summary>
    public int Follow(SimulatedHand hand, int number)
    {
        if (hand.Held is { } held)
        {
            if (BodyPlaces.FindHomeOf(held)?.HolderNr is { } home && home != number && held.Get<ItemBehavior>() is { } item
                && BodyPlaces.Find(number) is { HeldItem: null } vacant && vacant.Suits(item))
            {
                movedTo[home] = number;
                Latest = (Latest.Count + 1, item.ItemData.GetName(), number + 1);
            }

            return number;
        }

        var place = number;
        for (var steps = 0; steps < movedTo.Length && BodyPlaces.Find(place) is not { HeldItem: not null }; steps++)
        {
            if (movedTo[place] is not { } next)
                return number;
            place = next;
        }

        return place;
    }
}
