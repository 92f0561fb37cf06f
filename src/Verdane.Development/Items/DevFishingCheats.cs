/*
 * Replaces the spawn chances of the scene's current fishing controller, or puts the defaults back.
 * OnStart copies the possible catches into a list that matches the drop-down, so the chosen index
 * finds the item.
 */
namespace Verdane.Development;

/// <summary>Decides what the next fish is.</summary>
public sealed class DevFishingCheats : Component
{
    [Wired] internal DropDown itemsTypeDropdown;

    private List<Item> catches = [];

    public void SetMaxFishingChanceForSelectedLoot() => With(chances =>
    {
        var selected = catches[itemsTypeDropdown.Index];
        // With a single entry in the table, no other catch is left to draw.
        chances.SetSpawnChance([new FishingChance(selected, 1)]);
        DevReport.Say($"Every catch is a {selected.GetName()}.");
    });

    public void ResetFishingChances() => With(chances =>
    {
        chances.SetDefaultSpawnChance();
        chances.ResetSpawnChance();
        DevReport.Say("Fishing is a matter of luck again.");
    });

    protected override void OnStart() => With(chances =>
    {
        catches = chances.FishingChances.ConvertAll(chance => chance.Item);
        itemsTypeDropdown.SetOptions(catches.Select(item => item.GetName()));
    });

    /// <summary>
    /// Looks the controller up at each call, and only logs an error when the scene has none.
    /// </summary>
    private static void With(Action<FishingSpawnChanceController> act)
    {
        if (FishingSpawnChanceController.Current is { } chances)
            act(chances);
        else
            Log.Error("There is no FishingSpawnChanceController instance on the scene");
    }
}
