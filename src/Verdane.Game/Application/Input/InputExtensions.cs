namespace Verdane.Game.Application;

/// <summary>Makes the game's own interactions and processors known to bindings.</summary>
public static class InputExtensions
{
    public static void Register()
    {
        BindingRegistry.AddInteraction("DominantHandSwitch", arguments => new DominantHandSwitchInteraction(IsForLeftHanded(arguments)));
        BindingRegistry.AddInteraction("OutsideUi", _ => new OutsideUiInteraction());
        BindingRegistry.AddProcessor("BooleanDominantHandSwitch", HandSwitch);
        BindingRegistry.AddProcessor("Vector2DominantHandSwitch", HandSwitch);
        BindingRegistry.AddProcessor("WalkingStickSwitch", StickSwitch);
        BindingRegistry.AddProcessor("SensitivityScale", arguments =>
            new SensitivityScaleProcessor((SensitivityScaleProcessor.Setting)arguments.Get("settings", 0)).Process);
    }

    internal static bool MatchesHandedness(bool forLeftHanded) => forLeftHanded != UserGameSettings.Settings.isRightHandDominant;

    private static bool IsForLeftHanded(BindingArguments arguments) => arguments.Get("forLeftHanded", false);

    /// <summary>Lets a stick count only while the player walks by the usual one, or only while they have swapped the two.</summary>
    private static ValueProcessor StickSwitch(BindingArguments arguments)
    {
        var whenSwapped = arguments.Get("whenSwapped", false);
        return value => whenSwapped == UserGameSettings.Settings.isRightControllerMovement ? value : default;
    }

    private static ValueProcessor HandSwitch(BindingArguments arguments)
    {
        var forLeftHanded = IsForLeftHanded(arguments);
        return value => MatchesHandedness(forLeftHanded) ? value : default;
    }
}
