/*
 * Builds two pieces of interface for talking to characters: a badge that hangs over an NPC, and
 * the box that shows a spoken line. In both, a controller is created first, the layout then writes
 * labels, images and the like straight into its fields through out arguments, and the filled
 * controller is attached at the end and returned. Parts that depend on the situation start hidden
 * and are handed to the controller. The badge's choice buttons come from a table and are
 * registered with the controller as they are built.
 */
namespace Verdane.Content.Screens;

/// <summary>The badge over an NPC, and the subtitles of what they say.</summary>
internal static class NpcWidgets
{
    /// <summary>
    /// The order here is the order of the buttons in the row and of the entries in buttonsList. A
    /// type missing from this table gets no button on the badge.
    /// </summary>
    private static readonly (NpcInteractionType Type, Sprite Icon)[] Interactions =
    [
        (NpcInteractionType.StoryQuest, Icons.Quest),
        (NpcInteractionType.NewStoryQuest, Icons.Exclamation),
        (NpcInteractionType.Errand, Icons.Check),
        (NpcInteractionType.NewErrand, Icons.Flag),
        (NpcInteractionType.SideActivity, Icons.Trophy),
        (NpcInteractionType.Trade, Icons.Cart),
    ];

    public static NpcBadgeController Badge()
    {
        var badge = new NpcBadgeController();
        var panel = Ui.Column(
            Ui.Plate(Ui.Row(
                Ui.Icon(size: 32).As(out badge.imageContainer),
                Ui.Column(
                    Ui.Strong().TextSize(16).As(out badge.npcNameContainer),
                    Ui.Small().OneLine().As(out badge.npcProfessionContainer)).Gap(0)))
                .Pad(12, 6).Centered().Hidden().As(out var name),
            Ui.Row(Ui.Icon(Icons.Chat, 14).Colored(Theme.Muted), Ui.Text().OneLine().TextSize(14).As(out badge.remarkText))
                .Gap(6).Pad(12, 4).Filled(Theme.Plate).Rounded().Centered().Hidden().As(out var remark),
            Ui.Column(
                Ui.Row(
                    FrontEnd.Current.Screens.InteractHint(textSize: 14),
                    Ui.Strong().TextSize(14).Colored(Theme.Accent).As(out badge.interactionText))
                    .Gap(6).Pad(12, 4).Filled(Theme.Plate).Rounded().Centered().Hidden().As(out var prompt),
                Ui.Row([.. Interactions.Select(entry => Choice(badge, entry.Type, entry.Icon))])
                    .Gap(Theme.Tight).Hidden().As(out var buttons))
                .As(out var interactions)).Named("NpcBadge").Gap(Theme.Tight).Standing().Group(out var shown);
        (badge.nameBadge, badge.remark, badge.interactionsUI) = (name.Object, remark.Object, interactions.Object);
        (badge.interactionTextGameObject, badge.buttons) = (prompt.Object, buttons.Object);
        FrontEnd.Current.Screens.AddToInteractLabel(prompt);
        // The trigger for going back sits on the row of choices, not on the whole badge, and leads
        // to CloseChoice.
        FrontEnd.Current.Screens.AddToChoice(buttons.With(new BackButtonClickTrigger { goBack = badge.CloseChoice }));
        badge.overlayGUIPositionController = FrontEnd.Current.Screens.HangOverThings(panel.Object);

        // Something nearer has its own label, in the same place.
        panel.Object.Add(new OutbidPromptHider { prompt = shown });
        return panel.Object.Add(badge);
    }

    /// <summary>
    /// The displayer goes on the outer layer, while the box it receives as dialoguePanel starts
    /// hidden inside that layer.
    /// </summary>
    public static DialogueDisplayer Dialogue(float width)
    {
        var displayer = new DialogueDisplayer();
        // One controller serves both ways to skip a line: the SkipDialogue input action, and a
        // click on the box, which is wired to it below.
        var skipping = new DialoguesSkipController
        {
            skipDialogueLineInput = ActionReference.Global("SkipDialogue"),
            buttonType = ButtonSoundController.ButtonType.Switch,
        };
        var panel = Ui.Pressable(
            new Button(),
            ButtonStyle.Hud,
            Ui.Layers(Ui.Icon(size: 72).As(out displayer.avatar)).Sized(72).Filled(Theme.Card).Masked(Theme.Radius),
            Ui.Column(
                Ui.Row(
                    Ui.Strong().Colored(Theme.Accent).Grow().As(out displayer.questNPCName),
                    Ui.Prompt("Hud_SkipLine", ButtonContext.SkipDialogue).Muted(),
                    Ui.Ring(Theme.Accent, 14).As(out displayer.skipSlider)).Gap(6),
                Ui.Text().TextSize(16).TopAligned().MinHeight(44).As(out displayer.description)).Gap(2).Grow())
            .Named("Dialogue").Pad(12).Gap(14).Width(width).Rounded(Theme.PanelRadius).Silent().OnClick(skipping.SkipDialogue).Hidden();
        displayer.dialoguePanel = panel.Object;
        return Ui.Layers(panel).Named("Subtitles").With(skipping).Object.Add(displayer);
    }

    private static Button Choice(NpcBadgeController badge, NpcInteractionType type, Sprite icon)
    {
        // The enum member's name becomes part of the text key, so Trade gives "Npc_Action_Trade".
        // Renaming a member therefore changes the key.
        var key = $"Npc_Action_{type}";
        var button = Ui.Button(key, icon, ButtonStyle.Hud).IconAs(out var picture);
        badge.buttonsList.Add(new(type, button, picture, key));
        return button;
    }
}
