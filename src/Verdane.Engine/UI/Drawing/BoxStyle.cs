/*
 * Carries the paint settings of one box from Image and UiLine to the Painter's box methods.
 */
namespace Verdane.Engine.UI;

/// <summary>How a rounded box is painted.</summary>
internal readonly record struct BoxStyle(Color Top, Color Bottom, float Radius)
{
    public Color Border { get; init; }

    public float BorderWidth { get; init; }

    public float Softness { get; init; }

    public bool IsCutOut { get; init; }
}
