namespace Verdane.Content.Scenes;

/// <summary>A stage built for one film.</summary>
internal interface IFilmSet
{
    /// <summary>Shows a moment, and returns how clear the picture is, from black (0) to 1.</summary>
    float Show(float seconds);
}
