namespace Verdane.Content.Screens;

/// <summary>Small pieces that several parts of the HUD share.</summary>
internal static class HudWidgets
{
    extension(Ui)
    {
        /// <summary>A text whose {0} is the key or button of a control.</summary>
        public static Label Prompt(string key, ButtonContext control)
        {
            var label = Ui.Small().Named(key).OneLine().Colored(Theme.Text);
            var localized = label.Object.Add(new LocalizedLabelWithEvent { key = key });
            return label.With(new ControlsIconChanger { text = label, afterLocalization = localized, context = control });
        }

        /// <summary>The interact control and what it would do. In a fight, only the control is left of that and of the title.</summary>
        public static StackLayout InteractPrompt(InteractionType type, Label title) => Ui.Row(
            FrontEnd.Current.Screens.InteractHint(
                Theme.SmallText, type == InteractionType.PickUp ? ButtonContext.PickUp : ButtonContext.Interact),
            Ui.Small($"Hud_Interact_{type}").OneLine().Colored(Theme.Accent).As(out var deed))
            .Gap(5).With(new PromptDetails { details = [title.Object, deed.Object] });

        /// <summary>A "+12" that appears with each gain, at first <paramref name="swell"/> times as large.</summary>
        public static NumberChangeAnimation Gain(Color color, float size, float swell = 1.4f)
        {
            var label = Ui.Strong().Named("Gain").Colored(color).Outlined().Sized(size * 5, size * 2).Group(out var group);
            return label.Object.Add(new NumberChangeAnimation
            {
                numberText = label,
                numberCanvasGroup = group,
                onGainMinFontSize = size,
                onGainMaxFontSize = size * swell,
            });
        }

        /// <summary>Shows that the player is being heard.</summary>
        public static LayerLayout SpeakingIcon(VoiceChatIndicator indicator)
        {
            var icon = Ui.Layers(
                Ui.Icon(Icons.Microphone, 22).Colored(Theme.Good).As(out var microphone),
                Ui.Icon(Icons.Signal, 22).Colored(Theme.Good).Hidden().As(out var radio))
                .Named("Speaking").Sized(40).Filled(Theme.Plate).Rounded().Bordered(Theme.Good, 2).Transparent(out indicator.canvasGroup);
            (indicator.microphoneImage, indicator.walkieTalkieImage) = (microphone.Object, radio.Object);
            return icon;
        }

        /// <summary>The rounds in a gun and what is left besides, or how many are left of what is thrown.</summary>
        public static StackLayout AmmoFigures(out AmmoCounter counter)
        {
            var figures = Ui.Row(
                Ui.Strong().As(out var loaded),
                Ui.Row(Ui.Small(Ui.Literal("/")), Ui.Small().OneLine().As(out var reserve)).Gap(4).As(out var total),
                Ui.Strong().Hidden().As(out var uses)).Gap(4).Group(out var group);
            counter = new AmmoCounter
            {
                numbers = loaded,
                inMagContainer = loaded.Object,
                totalNumber = reserve,
                totalNumberContainer = total.Rect,
                arrowsCountText = uses,
                amountOfUseContainer = uses.Object,
                ammoCanvasGroups = [group],
            };
            return figures;
        }

        public static RewardView Reward() =>
            Ui.Row(Ui.Icon(size: 22).As(out var icon), Ui.Strong().As(out var amount)).Named("Reward").Gap(4)
                .Object.Add(new RewardView { icon = icon, description = amount });

        public static GenericRewardList RewardList()
        {
            var row = Ui.Row().Named("Rewards").Gap(10);
            return row.Object.Add(new GenericRewardList { rewardPrefab = RewardEntry.Get<RewardInfo>(), content = row.Rect });
        }
    }

    extension<T>(T widget) where T : Component
    {
        /// <summary>Out of the layout, standing on the point that code gives it.</summary>
        public T Standing() => widget.Floating().Do(_ => UiRect.Of(widget.Object).Pivot = new Vector2(0.5f, 0));

        public T Transparent(out UiGroup group)
        {
            widget.Group(out group);
            (group.Alpha, group.BlocksPointer) = (0, false);
            return widget;
        }
    }

    private static readonly Template RewardEntry = new("RewardEntry", root =>
    {
        root.Shows(Ui.Row(Ui.Icon(size: 22).As(out var icon), Ui.Strong().WithFont(out var font).As(out var amount)).Gap(4));
        root.Add(new RewardInfo { icon = icon, amount = amount, amountFontController = font });
    });
}
