/*
 * Takes six pictures of each place that the studio wants, all on one IslandSet. The four by day
 * are shot before the switch to night, and every pass starts by going back to day.
 */
namespace Verdane.Gallery;

/// <summary>A sheet for each place: from the air, then from the game's camera and from eye height, by day and by night.</summary>
internal sealed class PlacesSheet : ISheet
{
    public string Name => "places";

    public void Draw(Studio studio)
    {
        var set = new IslandSet(studio);
        foreach (var place in Places.All.Where(place => studio.Wants(place.Name)))
        {
            var center = place.Center;
            var focus = center + Vector3.Forward * 3;
            // Three metres further out than the arrival point, on the line from the centre: an
            // arrival 20 m away gives a view from 23 m.
            var viewpoint = place.Arrival.Position + (place.Arrival.Position - center).Normalized * 3;
            set.SetNight(false);
            Atmosphere.Current.FogStart = 90;
            List<Texture> pictures =
            [
                studio.Shoot(center + new Vector3(0, 1.05f, -1.2f) * place.Radius, center + Vector3.Back * place.Radius * 0.15f, 50),
                set.FromAbove(focus),
                set.FromEyeHeight(viewpoint, center),
                set.FromAbove(place.Arrival.Position),
            ];
            set.SetNight(true);
            pictures.Add(set.FromEyeHeight(viewpoint, center));
            pictures.Add(set.FromAbove(focus));
            // Only letters are kept for the saved name, while the check above uses the full one.
            studio.Save(string.Concat(place.Name.Where(char.IsLetter)), pictures, columns: 2);
        }
    }
}
