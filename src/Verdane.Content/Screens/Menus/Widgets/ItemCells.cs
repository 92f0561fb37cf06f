/*
 * Provides the two templates for item cells, which differ only in the parts they pass to Build.
 * Build places the parts, attaches the ItemCell component and gives each cell its own motion
 * player. All players run the one graph from BuildLooks, in which a button state is shown by the
 * opacity of two images, "Selected" and "Equipped".
 */
namespace Verdane.Content.Screens;

/// <summary>The cell of the item grids.</summary>
public static class ItemCells
{
    public static readonly Template Cell = new("ItemCell", root => Build(root, Ui.ItemCell(), root.Shows));

    /// <summary>For the grids that have a whole page to themselves. Two rows just fit on a phone.</summary>
    public static readonly Template Large = new("LargeItemCell", root => Build(root, Ui.ItemCell(Theme.IsTall ? 96 : 84), root.Shows));

    private const float DotMargin = 6;

    /// <summary>
    /// Static fields are set in text order, so this is still null while Cell and Large are being
    /// constructed. A template builder that ran that early would hand null to the motion player.
    /// </summary>
    private static readonly MotionGraph Looks = BuildLooks();

    private static ItemCell Build(SceneObject root, ItemCellParts parts, Func<Component?[], UiRect> place)
    {
        place([parts]);
        // Both images are switched on for good and made invisible by an alpha of 0, because the
        // looks change alpha alone and would not reveal an inactive object.
        parts.Selected.Object.SetActive(true);
        parts.Equipped.Object.SetActive(true);
        parts.Selected.Alpha = parts.Equipped.Alpha = 0;
        parts.Amount.TextSize(14).WithFont(out var font, GameFonts.Outlined);

        return root.Add(new ItemCell
        {
            icon = parts.Icon,
            notificationNode = Badges.Plain(parts, margin: DotMargin),
            rartityGlow = root.Add(new RarityColorChanger { rarityImage = parts.Rarity, colorPalette = GamePalette.Colors }),
            amountText = parts.Amount,
            amountTextFontController = font,
            buttonEffect = parts.Object.Add(new ButtonStateAnimation
            {
                animator = parts.Object.Add(new MotionPlayer(Looks) { IgnoresTimeScale = true }),
            }),
            checkmarkObject = parts.Checkmark.Object,
            lockIcon = parts.Lock.Object,
            inactiveCellBackground = parts.Inactive.Object,
        });
    }

    /// <summary>
    /// Normal and disabled share the same values, so neither marks the cell. Highlighting shows the
    /// selection image at 0.3 of its full strength.
    /// </summary>
    private static MotionGraph BuildLooks()
    {
        var layer = new MotionLayer("Look");
        Add(ButtonStateAnimation.NormalHash, selected: 0, equipped: 0);
        Add(ButtonStateAnimation.HighlightedHash, selected: 0.3f, equipped: 0);
        Add(ButtonStateAnimation.SelectedHash, selected: 1, equipped: 0);
        Add(ButtonStateAnimation.DisabledHash, selected: 0, equipped: 0);
        Add(ButtonStateAnimation.CustomState0Hash, selected: 0, equipped: 1);
        return new MotionGraph("ItemCell", layer);

        // Each clip sets both images, even to 0, so no look leaves traces of the one before. Going
        // from selected to custom state 0 takes "Selected" from 1 to 0 and "Equipped" from 0 to 1.
        // The state can be entered from any other, without a fade.
        void Add(TriggerParameter look, float selected, float equipped)
        {
            var clip = MotionClip.Once(look.Name, 0.05f)
                .Sets<Image>("Selected", (frame, _) => frame.Alpha = selected)
                .Sets<Image>("Equipped", (frame, _) => frame.Alpha = equipped);
            layer.FromAnyTo(layer.State(look.Name, clip)).When(look).Fade(0);
        }
    }
}
