/*
 * Sorts a controller into a family by looking for known words in the lower-cased maker, controller
 * and headset names. The tests run in order and the first match wins; a device that matches none
 * gives None.
 */
namespace Verdane.Game.Pellam;

/// <summary>Tells the family of a controller by what its device calls itself.</summary>
internal static class ControllerFamilies
{
    /// <summary>
    /// The words searched for must be lower case, since the names are lowered first.
    /// </summary>
    private const string G2Controller = "hp reverb g2 controller";
    private const string G2Ids = "0x045e/0x066a";

    public static PLMControllerType Of(string manufacturer, string controllerName, string headsetName)
    {
        var (maker, name, headset) = (manufacturer.ToLowerInvariant(), controllerName.ToLowerInvariant(), headsetName.ToLowerInvariant());
        // Comes before the maker tests, so this name wins whatever the maker is.
        if (IsKnuckles(name))
            return PLMControllerType.Knuckles;
        if (maker.Contains("oculus"))
            return PLMControllerType.Oculus;
        if (name.Contains("cosmos"))
            return PLMControllerType.Cosmos;
        if (maker.Contains("htc") || name.Contains("vive"))
            return PLMControllerType.Vive;
        if (!maker.Contains("windowsmr") && !name.Contains("spatial") && !name.Contains("windows mr controller") && !name.Contains(G2Controller))
            return PLMControllerType.None;

        // The headset decides when the controller's own name is too general: a "spatial"
        // controller beside a headset named with both "reverb" and "g2" is a ReverbG2, otherwise
        // WMR.
        return name.Contains(G2Ids) || name.Contains(G2Controller) || (headset.Contains("reverb") && headset.Contains("g2"))
            ? PLMControllerType.ReverbG2
            : PLMControllerType.WMR;
    }

    private static bool IsKnuckles(string name) => name.Contains("knuckles") || name.Contains("index controller");
}
