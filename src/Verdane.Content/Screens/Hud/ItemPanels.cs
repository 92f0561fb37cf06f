/*
 * Makes a label template for each InteractionType and hands them to an ItemInfoViewManager on a
 * stretched layer. Panel builds one label, with icon, name and prompt on a plate, and ItemGripInfo
 * holds the parts that depend on the thing it belongs to.
 */
namespace Verdane.Content.Screens;

/// <summary>The labels that float over loot, chests, doors and whatever else can be used.</summary>
internal static class ItemPanels
{
    private static readonly List<ItemInfoViewManager.InteractionPrefab> Templates =
        [.. Enum.GetValues<InteractionType>().Select(type => new ItemInfoViewManager.InteractionPrefab(type, Panel(type)))];

    /// <summary>
    /// offsetScale is the factor by which Enlarged changes 2.5: a result of 3 would give 1.2, and
    /// an unchanged one gives 1.
    /// </summary>
    public static UiRect Layer() =>
        Ui.Area().Named("ItemPanels").Stretched().With(new ItemInfoViewManager
        {
            interactionPrefabs = Templates, offsetScale = FrontEnd.Current.Fittings.Enlarged(2.5f) / 2.5f,
        });

    private static Template Panel(InteractionType type) => new($"{type}Panel", root =>
    {
        // The padding of 18 at the bottom lifts the plate off the thing, as Standing puts the
        // pivot at the bottom centre.
        root.Shows(Ui.Plate(Ui.Row(
            Ui.Icon(size: 34).As(out var icon),
            Ui.Column(
                Ui.Strong().As(out var name),
                Ui.InteractPrompt(type, name).As(out var hint))
                .Gap(0).Along(Align.Center)).Gap(8)).Pad(new Edges(8, 5, 12, 5)).Do(FrontEnd.Current.Screens.AddToInteractLabel))
            .Pad(new Edges(0, 0, 0, 18)).Standing().Group(out var group);
        root.Add(new InteractionUIPositionSetter { interactionPositioner = FrontEnd.Current.Screens.HangOverThings(root) });

        // Loot can wait until a fight is over, and the key for it works all the same.
        if (type == InteractionType.PickUp)
            root.Add(new YieldingGroup { group = group, isPlaceTaken = static () => CloseQuarters.IsThreatened });
        root.Add(new ItemGripInfo
        {
            icon = icon,
            title = name,
            description = hint.Object,
            defaultIcon = Icons.Help,
            defaultTitleKey = "Hud_UnknownItem",
        });
    });
}
