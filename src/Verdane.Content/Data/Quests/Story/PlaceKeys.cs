namespace Verdane.Content.Data;

internal static class PlaceKeys
{
    public static string Of(Place place) => TravelSpots.Named.First(named => named.Place == place).Key;
}
