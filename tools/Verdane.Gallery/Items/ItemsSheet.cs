/*
 * Saves three contact sheets of icons, outfits and portraits, each picture first painted onto a
 * panel colour by OnPanel. The filters narrow only the item icons, and when none match, Save skips
 * that sheet.
 */
namespace Verdane.Gallery;

/// <summary>Every item as its icon, on the dark of a panel.</summary>
internal sealed class ItemsSheet : ISheet
{
    public string Name => "items";

    public void Draw(Studio studio)
    {
        var icons = ItemModels.All.Where(model => studio.Wants(model.Name)).Select(ItemIcons.Of);
        studio.Save(Name, [.. icons.Select(OnPanel)], columns: 16);

        studio.Save("outfits", [.. Wardrobe.All.Select(garment => OnPanel(ItemIcons.Of(garment, Survivor.Male)))], columns: 12);

        Figure[] sitters = [People.Riley, People.Camila, People.Jack, People.Antonio, People.Madison, People.Max];
        studio.Save("portraits", [.. sitters.Select(figure => OnPanel(ItemIcons.PortraitOf(figure.Mesh)))], columns: 6);
    }

    private static Texture OnPanel(Sprite icon)
    {
        var picture = icon.Texture!;
        return Texture.Paint(picture.Width, picture.Height, uv =>
        {
            // Scales the 0 to 1 coordinates to a pixel: 0.5 across a width of 128 reads column 64.
            var color = picture[(int)(uv.X * picture.Width), (int)(uv.Y * picture.Height)];
            return Color.Hex(0x262B33).Mix(color, color.A);
        });
    }
}
