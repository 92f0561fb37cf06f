namespace Verdane.Content.Screens;

/// <summary>
/// The widget kit. Each call makes a sleeping object and returns its main component; a container adopts the widgets passed to
/// it, and <see cref="ScreenRoots"/> puts the finished tree into a scene or template. The widgets themselves are extensions of
/// this class, a file for each family.
/// </summary>
public static class Ui
{
    static Ui() => Theme.RegisterMarkup();

    /// <summary>Plays the sound of every button and switch of the kit.</summary>
    public static Action? ClickSound { get; set; }

    /// <summary>Words to show as they are, instead of a text key: a number, a symbol, a name.</summary>
    public static Caption Literal(string text) => new(text, IsKey: false);

    /// <summary>Makes a widget out of any component. It fits its content wherever no layout sizes it.</summary>
    public static T Widget<T>(string name, T component)
        where T : Component
    {
        var owner = SceneObject.Loose(name);
        owner.Add(new UiRect { Sizing = new Sizing { FitsWidth = true, FitsHeight = true } });
        return owner.Add(component);
    }

    internal static void PlayClick() => ClickSound?.Invoke();
}
