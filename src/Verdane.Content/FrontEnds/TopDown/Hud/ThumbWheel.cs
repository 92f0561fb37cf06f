namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>A button on the phone that unfolds into the quick slots, so that one stroke of the thumb takes something in hand.</summary>
internal static class ThumbWheel
{
    private const float Inner = TouchControls.ButtonSize / 2;
    private const float Outer = 104;

    /// <param name="covered">Other controls, under the open ring.</param>
    public static UiRect Build(params List<SceneObject> covered)
    {
        var button = Ui.Layers(Ui.Icon(Icons.Medkit, 26).Centered()).Named("QuickSlots").Filled(Theme.Plate).Rounded().Stretched();
        var input = new TouchItemWheelInput { circleButton = button.Rect, mainRect = button.Rect, objectToDisable = covered };
        var view = new ItemWheelViewController
        {
            itemWheelType = ItemWheelType.Usables,
            weaponList = GameItems.Catalogue,
            weaponCircleInput = input,
            itemDescription = Caption().Floating().Shifted(0, Outer + 24),
        };

        // The ring reaches beyond the button, and must be tapped like it while it stays open.
        var ring = Ui.Area(view.itemDescription).Named("Ring").Sized(2 * Outer).Floating().Hidden().With(view)
            .Holding(Ui.Cover(Color.Clear).Do(cover => cover.CatchesPointer = true));
        ItemWheels.AddSectors(ring, view, ItemWheels.Usables, Inner + 4, Outer);
        (input.weaponButtonFirst, input.weaponButtonsParent) = (view.itemFieldsProperties[0].button, ring.Object);
        return Ui.Area(ring, button).Named("ThumbWheel").With(input);
    }

    private static ItemWheelItemName Caption() => Ui.Column(
        Ui.Strong().Centered().As(out var name),
        Ui.Small().Bold().OneLine().Centered().WithFont(out var font).As(out var rarity)).Gap(0).Width(2 * Outer)
        .Object.Add(new ItemWheelItemName { nameText = name, rarityText = rarity, rarityTextFontController = font });
}
