namespace Verdane.Engine.Input;

/// <summary>Brings the devices and the actions up to date before anything else runs in a frame.</summary>
internal sealed class InputReader : EngineSystem
{
    public InputReader()
    {
        Inputs.Reset();
        XrSession.Reset();
        ActionRouter.Reset();
    }

    public override void BeginFrame()
    {
        ActionRouter.BeginFrame();
        Inputs.Advance();
    }

    public override void Dispose() => XrSession.Stop();
}
