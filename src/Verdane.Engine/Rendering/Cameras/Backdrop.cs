namespace Verdane.Engine.Rendering;

/// <summary>What a camera shows where it sees nothing.</summary>
public enum Backdrop
{
    Sky,

    /// <summary>The camera's background colour, which may be transparent when it draws into a texture.</summary>
    Color,

    /// <summary>The picture of the cameras that drew before it.</summary>
    Keep,
}
