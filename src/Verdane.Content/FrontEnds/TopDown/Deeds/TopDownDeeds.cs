/*
 * Turns scenery into things the player can use for two kinds of quest step: levers to be set and a
 * code to be typed. AddLevers has AddHandle fit each stand with a moving handle, then gives the
 * resulting controllers to one step controller on the bank. AddCodeEntry lets a post open the pin
 * window, hands what is typed to the keypad, and ends the use of the post once the keypad reports
 * that it is unlocked.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>How quests have the player work things from above: by using them, and by typing on the screen.</summary>
internal static class TopDownDeeds
{
    private const float ReadingDistance = 14;

    public static void AddLevers(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) =>
        bank.Add(new TopDownLeverQuestStepController { questStep = step, leverStateControllers = [.. stands.Select(AddHandle)] });

    public static void AddCodeEntry(SceneObject post, StoryQuestStep step, Keypad keypad)
    {
        // Large enough to be read from any height.
        var display = keypad.display.At(0, 2, 0);
        // The display must have a canvas among its children, or this line throws.
        display.GetInChildren<UiCanvas>()!.FacesCamera = true;
        display.Add(new ConstantSizeScaler { targetGraphic = display.Transform, targetDistance = ReadingDistance });
        var opener = new TopDownOpenUIWindowInteractable
        {
            uiWindowDisplayer = post.Add(new WorldUIWindowDisplayer { windowType = InteractableWindowType.PinPad }),
            localPlayerTriggerEvents = post.AddPlayerZone(radius: 4),
        };
        post.AddUsable(opener, "Prop_Keypad", Icons.Lock, InteractionType.None, height: 1.6f);
        // The step controller holds the keypad's code as its password, and its event passes each
        // entry on to the keypad, so both work from the same typing.
        post.Add(new TopDownKeyPadQuestController { questStep = step, interactionController = opener, password = keypad.code })
            .OnCodeEntered += keypad.Type;
        keypad.OnUnlocked += () => opener.Enabled = false;
    }

    private static TopDownLeverController AddHandle(SceneObject stand)
    {
        var lever = Machines.Lever;

        // The controller turns about Z and the handle about X, hence the quarter turns.
        var pivot = stand.Child("Hinge", lever.Body.Mark(PropMarks.Hinge)).Turned(90).Child("Pivot");
        // The turn of -90 cancels the 90 on the hinge, so at rest the part stands as modelled,
        // while the pivot between the two turns about the axis that the controller uses.
        pivot.Child("Handle").Turned(-90).Add(lever.Part);
        return stand.Add(new TopDownLeverController
        {
            target = stand.AddUsable(new PointerTarget(), "Prop_Lever", Icons.Power, InteractionType.None, height: 1.4f),
            audioEmiter = stand.Add(new AudioEmiter()),
            switchClip = PropSounds.Lever,
            setClip = PropSounds.Detent,
            minMaxPitchRange = (0.95f, 1.05f),
            leverObject = pivot.Transform,
            rotationRange = (0, lever.OpenAngles.X),
        });
    }
}
