/*
 * Lays the survivor's picture beside the stats panel and returns the menu view for them. Drags on
 * the picture turn the model, and taps on it choose between the face camera and the normal one.
 * The model itself belongs to MenuModelsController, which the handlers look up when they run and
 * not while the page is built.
 */
namespace Verdane.Content.Screens;

/// <summary>The main menu's page about the survivor, which leads to their editing.</summary>
internal static class SurvivorPage
{
    private const float DegreesPerPixel = 0.5f;
    private const float ShoulderHeight = 0.65f;

    public static CustomView Build(Action edit)
    {
        var field = new TouchField();
        var turning = new AvatarRotation { touch = field };
        // The event delivers pixels, so a drag of 100 turns the model by 50 degrees.
        turning.OnChangeRotationEvent += pixels =>
            MenuModelsController.Instance.Character.CharactersContainer.Transform.Turn(Vector3.Up * pixels * DegreesPerPixel);

        var page = Ui.Row(
            Ui.Stage(Ui.CharacterPicture()).MaxWidth(480).With(field).With(turning).Do(AddCloserLook),
            StatsScreen.Panel(Ui.Spacer(), Ui.Primary("Creation_Edit", Icons.Edit).OnClick(edit)))
            .Named("Survivor").Gap(Theme.Wide).Across(Align.Fill).Along(Align.Center);
        // Runs at each enabling of the page, not once at building, so the model is switched on
        // again on every visit.
        page.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent += () =>
            MenuModelsController.Instance.Character.EnableCharacterModel(true);
        return page.Object.Add(new CustomView { viewType = MenuViewType.PlayerOverview });
    }

    /// <summary>A tap on the head moves in on the face, and one lower down steps back.</summary>
    private static void AddCloserLook(UiComponent stage)
    {
        // Dividing by the height and adding the pivot gives the share of the height above the
        // lower edge. With a height of 400 and a pivot of 0.5, a tap at Y 100 gives 0.75 and shows
        // the face, while Y 40 gives 0.6 and steps back.
        stage.Object.Add(new ClickPointOnField()).onClick += point =>
            Frame(point.Y / stage.Rect.Height + stage.Rect.Pivot.Y > ShoulderHeight ? MenuModelCamMode.Face : MenuModelCamMode.Normal);
        stage.Object.Add(new ActivationEvents()).onDisable += () => Frame(MenuModelCamMode.Normal);

        // Leaving the page also ends up here through onDisable, when the models may already be
        // gone, hence the null check on Current.
        static void Frame(MenuModelCamMode mode) => MenuModelsController.Current?.Character.SetModelsCameraMode(mode);
    }
}
