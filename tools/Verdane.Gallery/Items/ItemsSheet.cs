namespace Verdane.Gallery;

/// <summary>Every item as its icon, on the dark of a panel.</summary>
internal sealed class ItemsSheet : ISheet
{
    public string Name => "items";

    public void Draw(Studio studio)
    {
        var icons = ItemModels.All.Where(model => studio.Wants(model.Name)).Select(ItemIcons.Of);
        studio.Save(Name, [.. icons.Select(OnPanel)], columns: 16);
    }

    private static Texture OnPanel(Sprite icon)
    {
        var picture = icon.Texture!;
        return Texture.Paint(picture.Width, picture.Height, uv =>
        {
            var color = picture[(int)(uv.X * picture.Width), (int)(uv.Y * picture.Height)];
            return Color.Hex(0x262B33).Mix(color, color.A);
        });
    }
}
