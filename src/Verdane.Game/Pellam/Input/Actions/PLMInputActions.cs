using System.Collections;

namespace Verdane.Game.Pellam;

/// <summary>The actions of both hands, of the headset and of panels in the world. Each instance is a fresh copy of the asset.</summary>
public sealed class PLMInputActions : IDisposable, IEnumerable<BoundAction>
{
    public readonly ActionAsset asset;

    public PLMInputActions()
    {
        using var text = new StreamReader(typeof(PLMInputActions).Assembly.GetManifestResourceStream("PLMInputActions.json")!);
        asset = ActionAsset.Parse(text.ReadToEnd());
        LeftHand = new PLMHandActions(asset["LeftHand"]);
        RightHand = new PLMHandActions(asset["RightHand"]);
    }

    public PLMHandActions LeftHand { get; }

    public PLMHandActions RightHand { get; }

    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();

    public void Dispose() => asset.Dispose();

    public IEnumerator<BoundAction> GetEnumerator() => asset.Actions.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
