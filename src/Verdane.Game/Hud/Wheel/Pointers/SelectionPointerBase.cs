/*
 * Keeps a pointer's size and its two colours and scales the transform evenly by the size, while
 * painting is left to each subclass's SetColor.
 */
namespace Verdane.Game.Hud;

/// <summary>The marker that shows where a wheel is being pointed at.</summary>
public abstract class SelectionPointerBase : Component
{
    internal float size = 1;
    internal Color activeColor = Color.White;
    internal Color inactiveColor = Color.Gray;

    public Color ActiveColor => activeColor;
    public Color InactiveColor => inactiveColor;

    public virtual float Size
    {
        get => size;
        set
        {
            size = MathF.Max(0, value);
            Transform.LocalScale = new Vector3(size);
        }
    }

    public abstract void SetColor(Color color);

    /// <summary>
    /// Sends the field's starting value through the setter, so it is clamped and applied.
    /// </summary>
    protected override void OnCreate() => Size = size;
}
