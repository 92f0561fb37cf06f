/*
 * Builds the plate of control hints, where a row pairs a caption with the picture of its key. The
 * local function Hint makes such a row and also registers it, with its condition on the held item,
 * in the TopDownControlHints that is attached to the finished plate. The row for the chosen
 * consumable is put together by hand, because its icon, caption and key picture belong to a
 * ChosenConsumableHint instead. The whole plate gives way while a window is open.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The keys for what can be done right now, for the corner of the PC's screen.</summary>
internal static class ControlHints
{
    /// <summary>
    /// A hint's key is both the key of its caption and the name of its row's object, so changing
    /// one of these constants changes both.
    /// </summary>
    public const string Strike = "Hint_Strike";
    public const string Consume = "Hint_Consume";
    public const string Equipment = "Hint_Equipment";

    public static StackLayout Build()
    {
        // Both components must exist before the rows, because building the rows fills them: Hint
        // appends to the list, and the out arguments set the consumable's fields.
        var hints = new TopDownControlHints();
        var consumable = new ChosenConsumableHint();
        // With nothing in hand the item is null, which leaves just the sprint and equipment
        // conditions true. An edible item that can be filled needs a use left: with 0 it gets no
        // hint, with 2 it does, while one that cannot be filled gets it whatever its count.
        return Ui.Plate(
            Ui.Row(
                Ui.Icon(size: 28).As(out consumable.icon),
                Ui.Small().OneLine().Colored(Theme.Text).As(out consumable.caption),
                Ui.Icon(Icons.KeyCap, 22).As(out consumable.key))
                .Gap(6).Along(Align.End).Group(out consumable.row)
                .With(new ChangedIconEffect { icon = consumable.icon, caption = consumable.caption, color = Theme.Accent }),
            Hint("Hint_Shoot", ButtonContext.Shoot, item => item is FirearmBehavior),
            Hint(Strike, ButtonContext.Shoot, item => item is MeleeBehavior),
            Hint("Hint_Draw", ButtonContext.Shoot, item => item is BowBehaviour),
            Hint("Hint_Throw", ButtonContext.Shoot, item => item?.ItemType == ItemType.Ammo),
            Hint(Consume, ButtonContext.Shoot, item => item?.Get<EdibleItem>() is { CanBeFilled: false } or { RemainingUses: > 0 }),
            Hint("Hint_Cast", ButtonContext.Shoot, item => item?.Get<FishingRodController>() is not null),
            Hint("Hint_Switch", ButtonContext.Shoot, item => item?.Get<WalkieTalkieController>() is not null),
            Hint("Hint_Talk", ButtonContext.VoiceChat, item => item?.Get<WalkieTalkieController>() is not null),
            Hint("Hint_Aim", ButtonContext.Aim, item => item is FirearmBehavior or BowBehaviour),
            Hint("Hint_Reload", ButtonContext.Reload, item => item is FirearmBehavior),
            Hint("Hint_Sprint", ButtonContext.Sprint, item => item is not FirearmBehavior),
            Hint(Equipment, ButtonContext.WeaponWheel, _ => true, TopDownHud.ReadyWeapon(26)))
            .Named("ControlHints").Gap(Theme.Tight).With(hints).With(consumable).Do(TopDownHud.YieldToWindow);

        StackLayout Hint(string key, ButtonContext context, Func<ItemBehavior?, bool> applies, Image? item = null)
        {
            var row = Ui.Row(item, Ui.Small(key).OneLine().Colored(Theme.Text), Ui.Icon(KeySprites.Of(context), 22).As(out var picture))
                .Named(key).Gap(6).Along(Align.End).Height(22);
            // Without this entry the row would stand on the plate, but its condition would reach
            // nobody.
            hints.hints.Add(new(row.Object, picture, context, applies));
            return row;
        }
    }
}
