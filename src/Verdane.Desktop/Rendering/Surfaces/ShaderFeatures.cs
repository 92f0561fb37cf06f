namespace Verdane.Desktop.Rendering;

/// <summary>What a variant of a surface shader does. Each is a macro of the same name in capitals.</summary>
[Flags]
internal enum ShaderFeatures
{
    None = 0,
    Lit = 1,
    Textured = 2,
    Cutout = 4,
    Blended = 8,
    Windy = 16,
    Glossy = 32,

    /// <summary>Dissolves by its tint's alpha.</summary>
    Dissolving = 64,

    /// <summary>Opens up in front of the camera's focus, or around the eyes.</summary>
    Obstructing = 128,
    Casting = 256,
    Outlining = 512,

    /// <summary>Reads lamplight from the map of pools.</summary>
    Pooled = 1024,

    /// <summary>Takes its shade from the channels of a grain, and gets wet.</summary>
    Ground = 2048,
}
