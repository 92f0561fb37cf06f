namespace Verdane.Scenarios;

/// <summary>Getting about in the menu.</summary>
public static class MenuSteps
{
    private const float LoadTimeout = 120;
    private const int MostSteps = 20;

    extension(PlayedGame game)
    {
        public bool IsMenuOpen => MainMenuManager.Instance.Object.IsActive;

        /// <summary>Closes what greets a new survivor who, as most in scenarios, has no lessons to take.</summary>
        public async Task ReadTheNews()
        {
            await game.Click("PatchNotes_Close");
            await game.Click("Login_Claim");
            await game.Click("Login_Close");
        }

        /// <summary>Opens the menu if it is closed, and clicks the view's tab.</summary>
        public async Task OpenTab(MenuViewType view)
        {
            if (!game.IsMenuOpen)
                await game.Press(Key.Escape);
            await game.Click(Stage.Find<MenuFrame>()!.TabOf(view)!);
            Assert.Equal(view, MainMenuManager.Instance.CurrentView);
        }

        /// <summary>Steers the focus to a control with the direction pad, and presses it.</summary>
        public async Task PressByGamepad(string control)
        {
            var target = await game.Reach(control, LoadTimeout);
            for (var steps = 0; !Focus.IsShown || Focus.Current?.Object.Name != control; steps++)
            {
                Assert.True(steps < MostSteps, $"The focus does not reach '{control}', and is on {Focus.Current}.");
                var here = Focus.Current?.Rect;
                var away = target - (here?.ToScreen(new Vector2(0.5f)) ?? default);
                await game.Press(
                    MathF.Abs(away.Y) > here?.Height / 2 ? away.Y > 0 ? GamepadButton.Up : GamepadButton.Down
                    : away.X > 0 ? GamepadButton.Right : GamepadButton.Left);
            }

            await game.Press(GamepadButton.South);
        }

        public Task OpenSettings(SettingsView.SettingsType category) =>
            game.Click(Stage.Find<SettingsView>() is { } view
                ? view.categoryListController.categoriesButtons[view.AvailableCategories.FindIndex(entry => entry.Type == category)]
                : throw new InvalidOperationException("The settings are not open."));
    }
}
