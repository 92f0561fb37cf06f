/*
 * Turns the modelled keys of a keypad into buttons that move under a finger, and ties the keypad
 * to its quest step. Add finds the keys by their signs, and AddKey gives each a collider and a
 * spring-loaded button that reports to the shared keypad.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has a keypad's keys give way to a finger.</summary>
internal static class PressedKeypads
{
    private const float Travel = 0.012f;
    private const float DisplayScale = 0.2f;

    private static readonly Vector3 KeySize = new(0.068f, 0.062f, 0.02f);

    public static void Add(SceneObject post, StoryQuestStep step, Keypad keypad)
    {
        keypad.display.Turned(180).Scaled(DisplayScale);
        var housing = post.Child("Housing").At(0, 1.3f, 0.02f);
        housing.Add(new BoxCollider { Size = new Vector3(0.34f, 0.5f, 0.1f) });
        // Made a list because the keys are gone through twice, here and for the collision
        // disabler.
        var keys = Machines.KeypadKeys.Select(key => post.Find(key.Sign)!).ToList();
        keys.ForEach(key => AddKey(key, keypad));
        post.Add(new PLMObjectCollisionDisabler { Transforms = [housing, .. keys] });
        post.Add(new KeypadQuestController { questStep = step, keypad = keypad });
    }

    private static void AddKey(SceneObject cap, Keypad keypad)
    {
        cap.Add(new BoxCollider { Size = KeySize });
        cap.Add(PushButtons.Cap());
        // Both ends of the key's travel are measured from this resting place, so it is read before
        // the button exists.
        var rest = cap.Transform.LocalPosition;
        // The object's name decides what the key does: "7" is numeric with the character '7', "-"
        // deletes and "+" enters. With a travel of 0.012 the thresholds are 0.0084 for down and
        // 0.0036 for reset, and the gap keeps a half-pressed key from repeating.
        cap.Add(new DemoKeypadButton
        {
            keypad = keypad,
            key = cap.Name[0],
            keypadButtonType = cap.Name switch
            {
                "-" => KeypadButtonType.Backspace, "+" => KeypadButtonType.Enter, _ => KeypadButtonType.Numeric,
            },
            Axis = PLMAxis.Z, StartPosition = rest, EndPosition = rest + Vector3.Back * Travel,
            DownThreshold = Travel * 0.7f, ResetThreshold = Travel * 0.3f, Spring = 400, Damper = 8,
            SFXButtonDown = PropSounds.Detent,
        });
    }
}
