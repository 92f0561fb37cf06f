namespace Verdane.Desktop.Rendering;

/// <summary>What a variant of a surface shader does. Each is a macro of the same name in capitals.</summary>
[Flags]
internal enum ShaderFeatures
{
    None = 0,
    Lit = 1,
    Textured = 2,
    Blended = 4,
    Windy = 8,
    Glossy = 16,

    /// <summary>Dissolves by its tint's alpha.</summary>
    Dissolving = 32,

    /// <summary>Opens up in front of the camera's focus, or around the eyes.</summary>
    Obstructing = 64,
    Casting = 128,
    Outlining = 256,

    /// <summary>Reads lamplight from the map of pools.</summary>
    Pooled = 512,

    /// <summary>Takes its shade from the channels of a grain, and gets wet.</summary>
    Ground = 1024,
}
