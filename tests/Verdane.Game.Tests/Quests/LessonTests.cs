/*
 * Checks that a tutorial lesson ends properly when it is forced, completed or cancelled.
 * MakeLesson wires a controller, its overlay and a number of states from bare scene objects; the
 * tests then act on the current state's element and watch the overlay, the completion callback and
 * the progress stored under Flag. That progress belongs to the account which the base class
 * creates.
 */
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Quests;

public class LessonTests : SaveTest
{
    private const TutorialProgressionState Flag = TutorialProgressionState.DrinkWater;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ALessonForcedToItsEndFinishesOnceAndLeavesNoOverlay(int statesDone)
    {
        var lesson = MakeLesson(states: 2);
        var completions = 0;
        lesson.OnTutorialCompleted.Add(() => completions++);
        lesson.StartTutorial();
        // The two rows force the end from the first state and from the second, so skipped states
        // must not raise the completion a second time.
        for (var state = 0; state < statesDone; state++)
        {
            lesson.CurrentState!.tutorialElement.CompleteElement();
            Step();
        }

        Assert.True(lesson.tutorialOverlay.Object.IsActive);
        lesson.ForceComplete();
        Step(2);

        Assert.Equal((1, false, true), (completions, lesson.tutorialOverlay.Object.IsActive, TutorialProgress.IsCompleted(Flag)));
    }

    [Fact]
    public void AStateThatWaitsForItsElementHidesAgainWhenThatIsCancelled()
    {
        var lesson = MakeLesson(states: 1);
        var (state, overlay) = (lesson.CurrentState!, lesson.tutorialOverlay.Object);
        // Without autoStart the lesson may be running while its overlay stays hidden; it is the
        // element's own start that shows it.
        state.autoStart = false;
        lesson.StartTutorial();
        Assert.False(overlay.IsActive);

        state.tutorialElement.StartElement();
        Assert.True(overlay.IsActive);
        state.tutorialElement.CancelElement();
        Assert.False(overlay.IsActive);

        // A cancelled state can be started again, and as it is the lesson's last one, completing
        // its element completes the lesson.
        state.tutorialElement.StartElement();
        state.tutorialElement.CompleteElement();
        Assert.True(TutorialProgress.IsCompleted(Flag));
    }

    private static T Add<T>(T component) where T : Component => new SceneObject(typeof(T).Name).Add(component);

    private static TutorialController MakeLesson(int states)
    {
        var overlay = Add(new TutorialOverlay
        {
            dimBackground = Ui.Icon(),
            hole = Ui.Icon(),
            secondaryHole = Ui.Icon(),
            singleTapImage = Ui.Icon(),
            tutorialText = Ui.Text(),
            typewriter = Add(new TypewriterEffect { description = Ui.Text() }),
        });
        // A local function rather than one shared object, because two states with the same element
        // would be completed together.
        TutorialState State() => new() { tutorialElement = Add(new TutorialElement { HolePosition = Ui.Area() }) };
        return Add(new TutorialController
        {
            tutorialState = Flag,
            tutorialOverlay = overlay,
            tutorialStates = [.. Enumerable.Range(0, states).Select(_ => State())],
        });
    }
}
