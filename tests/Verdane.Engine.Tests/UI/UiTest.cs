namespace Verdane.Engine.Tests.UI;

/// <summary>A screen canvas in a window twice the design size, so that units and pixels cannot be confused.</summary>
public abstract class UiTest : EngineTest
{
    protected UiTest()
    {
        Display.Size = UiCanvas.DesignSize * 2;
        Screen = new SceneObject("Screen").Add(new UiCanvas());
    }

    protected UiCanvas Screen { get; }

    /// <summary>A component on a rectangle that is placed from the middle of its parent.</summary>
    protected T Make<T>(T component, float x = 0, float y = 0, float width = 100, float height = 40, Component? parent = null)
        where T : Component
    {
        var owner = (parent ?? Screen).Object.Child(typeof(T).Name);
        owner.Add(component);
        (UiRect.Of(owner).Offset, UiRect.Of(owner).Size) = (new Vector2(x, y), new Vector2(width, height));
        return component;
    }

    protected static Vector2 MiddleOf(Component widget) => widget.Require<UiRect>().ToScreen(new Vector2(0.5f));

    /// <summary>Until what has appeared takes a press.</summary>
    protected void Look() => Run(0.5f);

    /// <summary>Looks, presses the mouse at the first point, moves it through the others, and lets go.</summary>
    protected void Stroke(params Vector2[] points)
    {
        Look();
        foreach (var point in points)
        {
            Inputs.Mouse.MoveTo(point);
            Inputs.Mouse.Left.Write(true);
            Step();
        }

        Inputs.Mouse.Left.Write(false);
        Step();
    }

    protected void Hit(params Key[] chord)
    {
        Array.ForEach(chord, Inputs.Keyboard.Press);
        Step();
        Array.ForEach(chord, Inputs.Keyboard.Release);
        Step();
    }
}
