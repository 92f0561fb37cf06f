namespace Verdane.Scenarios;

internal static class HudSteps
{
    /// <summary>A sector of the wheel that is open.</summary>
    public static EquipmentSlotButton Sector(string name) =>
        Stage.FindAll<EquipmentSlotButton>().Single(button => button.Object.Name == name);

    extension(PlayedGame game)
    {
        /// <summary>Has somebody of the story say one of their longest lines, which may not cover what friends write.</summary>
        public async Task SpeakBelow(UiRect words, string screenshot)
        {
            var talk = HUDManager.Instance.DialogueDisplayer;
            talk.description.Text = LocalizationController.Text("Quest_Meridian_Manifest_Line_2");
            talk.SetDialoguePanelState(true);
            await game.Frames(3);
            await game.CheckScreen(screenshot);
            Assert.True(words.ScreenArea.Y >= UiRect.Of(talk.dialoguePanel).ScreenArea.Max.Y, "The panel of whoever speaks covers the chat.");
            talk.SetDialoguePanelState(false);
        }

        public async Task PointAtSector(string name)
        {
            await game.Until(() => HUDManager.Instance.IsWheelOpened);
            await game.Frames(2);
            await game.PointAt(Sector(name).Transform.Position.XY);
            await game.Until(() => Stage.Find<ItemWheelViewController>()!.SelectedButton == Sector(name));
            await game.Seconds(0.2f);
        }
    }
}
