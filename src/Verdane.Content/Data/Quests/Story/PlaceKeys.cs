namespace Verdane.Content.Data;

/// <summary>The text key of a place's name.</summary>
internal static class PlaceKeys
{
    public static string Of(Place place) => TravelSpots.Named.First(named => named.Place == place).Key;
}
