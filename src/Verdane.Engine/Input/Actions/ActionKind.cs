namespace Verdane.Engine.Input;

/// <summary>How an action answers its controls when no interaction says otherwise.</summary>
public enum ActionKind
{
    /// <summary>Starts when a control leaves rest, is performed at each change and is cancelled back at rest.</summary>
    Value,

    /// <summary>Starts and is performed on press, and is cancelled on release.</summary>
    Button,

    /// <summary>Is performed at each change of any of its controls, including the return to rest.</summary>
    PassThrough,
}
