/*
 * Fills a title and a body with the patch note in the user's language, or in the default language
 * when there is none. The texts are set before the object is made active, so it never appears with
 * the old ones.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the patch notes once for each version of the game.</summary>
public sealed class PatchNotesView : Component
{
    public const string PatchNotesLastVersionKey = "lastPatchNotes";

    [Wired] internal PatchNotesData patchNotes;
    [Wired] internal Label title;
    [Wired] internal Label content;

    public bool HasNewPatchNotes() => Preferences.GetString(PatchNotesLastVersionKey) != App.Version;

    public void EnableWindow()
    {
        var note = NoteIn(UserGameSettings.Settings.language);
        title.Text = note.Title;
        content.Text = note.Content;
        Object.SetActive(true);
        GamePrefs.SetString(PatchNotesLastVersionKey, App.Version);
    }

    /// <summary>
    /// The default language must have a note: First throws without one, whereas a gap in another
    /// language only logs an error.
    /// </summary>
    private PatchNotesData.PatchNote NoteIn(Language language)
    {
        if (patchNotes.PatchNotes.Find(note => note.Language == language) is { } found)
            return found;

        Log.Error($"Patch notes do not contain {language}. Using default {patchNotes.DefaultLanguage} language");
        return patchNotes.PatchNotes.First(note => note.Language == patchNotes.DefaultLanguage);
    }
}
