namespace Verdane.Content.Screens;

/// <summary>The privacy policy: the page that the build names, or the game's own statement where it names none.</summary>
internal static class PrivacyNotice
{
    public static Button AddButton(SceneDraft scene, Action openLink)
    {
        var window = scene.Child("Privacy");
        window.Modal(ScreenOrders.Popup + 1, Ui.Dialog(
            "Terms_Details",
            Ui.Text("Privacy_Device"),
            Ui.Text("Privacy_Relay"),
            Ui.Actions(Ui.Primary("Popup_Ok").OnEscape(takesEnter: true).OnClick(() => window.SetActive(false)))).Width(620));

        var hasPage = scene.FrontEnd.Settings.PrivacyPolicyLink.Length > 0;
        return Ui.Button("Terms_Details", Icons.Book).OnClick(hasPage ? openLink : () => window.SetActive(true));
    }
}
