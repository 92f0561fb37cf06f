namespace Verdane.Scenarios;

internal static class HudSteps
{
    /// <summary>A sector of the wheel that is open.</summary>
    public static EquipmentSlotButton Sector(string name) =>
        Stage.FindAll<EquipmentSlotButton>().Single(button => button.Object.Name == name);

    extension(PlayedGame game)
    {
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
