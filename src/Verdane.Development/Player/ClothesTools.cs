/*
 * Makes a row for each OutfitType, with buttons that step back and forth through its outfits. Each
 * row has a DevOutfitChanger of its own, so nothing has to be selected first.
 */
namespace Verdane.Development;

/// <summary>Steps through what the player wears.</summary>
internal static class ClothesTools
{
    public static StackLayout Build(DevPanel panel) => Ui.Tools(
        "Clothes",
        [.. Enum.GetValues<OutfitType>().Select(type => Row(panel.Root.Add(new DevOutfitChanger { outfitType = type })))]).Gap(4);

    /// <summary>
    /// The title is the enum name with a capital first letter: hat would read Hat.
    /// </summary>
    private static StackLayout Row(DevOutfitChanger changer) => Ui.Row(
        Ui.Strong(Ui.Literal(char.ToUpperInvariant($"{changer.outfitType}"[0]) + $"{changer.outfitType}"[1..])).Grow(),
        Ui.IconButton(Icons.Left, size: 34).Named($"Previous {changer.outfitType}").OnClick(changer.ChangeOutfitBackwards),
        Ui.IconButton(Icons.Right, size: 34).Named($"Next {changer.outfitType}").OnClick(changer.ChangeOutfitForwards)).Gap(6);
}
