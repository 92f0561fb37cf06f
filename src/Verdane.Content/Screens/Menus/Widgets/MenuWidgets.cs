namespace Verdane.Content.Screens;

/// <summary>Widgets that come with the game's component already on them.</summary>
public static class MenuWidgets
{
    extension(Ui)
    {
        /// <summary>A tab bar with room for so many categories. The game's code gives the tabs their captions.</summary>
        public static CategoryListController CategoryTabs(int count)
        {
            var tabs = Enumerable.Range(0, count).Select(index => Ui.Tab(new SelectableButton()).Named($"Tab{index}")).ToList();
            return Ui.Tabs([.. tabs]).Object.Add(new CategoryListController { categoriesButtons = tabs });
        }

        /// <summary>A tab bar that shows one of these pages at a time, beginning with the first.</summary>
        public static CategoryListWithEventsController PageTabs(params (string Key, Sprite Icon, Component Page)[] pages)
        {
            var bar = Ui.Tabs();
            var tabs = bar.Object.Add(new CategoryListWithEventsController { shouldSelectFirstOnAwake = true });
            foreach (var (key, icon, page) in pages)
            {
                bar.Holding(Ui.Tab(new SelectableButton(), icon: icon).Named(key).Grow().As(out var button));
                var entry = new CategoryListWithEventsController.SelectableButtonWithEvents(button, new CategoryData(key));
                entry.OnSelected.Wire(() => page.Object.SetActive(true));
                entry.OnDeselected.Wire(() => page.Object.SetActive(false));
                tabs.buttonsEvents.Add(entry);
            }

            return tabs;
        }

        public static StatsView StatList(int rows)
        {
            var entries = new List<StatsView.StatEntry>();
            var column = Ui.Column().Named("Stats").Gap(Theme.Tight);
            while (entries.Count < rows)
            {
                column.Holding(Ui.Row(Ui.Text().Muted().OneLine().Grow().As(out var title), Ui.Strong().As(out var value)));
                entries.Add(new(title, value));
            }

            return column.Object.Add(new StatsView { statEntries = entries });
        }

        public static ButtonWithCost Cost() =>
            Ui.Amount(Icons.Coin, Theme.Gold).Part(out Label price).IconAs(out var icon).Object.Add(new ButtonWithCost
            {
                price = price,
                icon = icon,
                basicCurrencyIcon = Icons.Coin,
                premiumCurrencyIcon = Icons.Gem,
                colorPalette = GamePalette.Colors,
            });

        public static MultiOptionsSwitch Options()
        {
            var stepper = Ui.Stepper();
            var options = stepper.Object.Add(new MultiOptionsSwitch
            {
                currentOptionText = stepper.Value,
                previousOptionButton = stepper.Previous,
                nextOptionButton = stepper.Next,
            });
            stepper.Previous.OnClick(options.PreviousOption);
            stepper.Next.OnClick(options.NextOption);
            return options;
        }

        /// <summary>A label whose text has places for values.</summary>
        public static LocalizedLabelFormatted Formatted(Label label, string key) =>
            label.Object.Add(new LocalizedLabelFormatted { key = key });

        /// <summary>The live picture of the player's character on its stage.</summary>
        public static Image CharacterPicture() => Ui.StagePicture(() => MenuModelsController.Instance.Character.CameraForModels);

        /// <summary>The live picture of whichever weapon is on its stage.</summary>
        public static Image WeaponPicture() => Ui.StagePicture(() => MenuModelsController.Instance.Weapon.cameraForModels);

        public static Image StagePicture(Func<Camera> findCamera) => Ui.Picture().With(new StagePicture { findCamera = findCamera });

        /// <summary>A list that a trembling finger does not scroll.</summary>
        public static RecyclingList SteadyList(Template cell) =>
            Ui.List(cell, new DeadzoneRecyclingScrollList()).With(new DeadzoneScrollBehaviour { scrollData = GameDisplays.Scrolling });
    }

    /// <summary>Escape and the gamepad's back button press it too, and Enter if it is the only answer to a notice.</summary>
    public static T OnEscape<T>(this T button, bool takesEnter = false) where T : Button =>
        button.With(new BackButtonClickTrigger { takesEnter = takesEnter });
}
