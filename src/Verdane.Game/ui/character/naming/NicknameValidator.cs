/*
 * Tests a nickname for spaces, then special characters, then length and character set, and keeps
 * the message of the first test that fails.
 */
using System.Buffers;

namespace Verdane.Game.UI;

/// <summary>Checks that a nickname is a short run of plain letters and digits.</summary>
public sealed class NicknameValidator : Component
{
    private static readonly SearchValues<char> SpecialCharacters = SearchValues.Create("!@#$%^&*(),.?:{}|<>\"'");

    internal int minNickLength = 3;
    internal int maxNickLength = CharacterSelectionWindow.MaxNickNameLength;

    public int MinNickLength => minNickLength;

    public int MaxNickLength => maxNickLength;

    /// <summary>Why the last refused nickname was refused.</summary>
    public string ErrorMessage { get; private set; } = "";

    /// <summary>
    /// Looks for the space character alone; a tab passes here and is refused by
    /// HasWrongNicknameLength.
    /// </summary>
    public static bool HasWhitespaces(string nickname) => nickname.Contains(' ');

    public static bool HasSpecialCharacters(string nickname) => nickname.AsSpan().ContainsAny(SpecialCharacters);

    /// <summary>
    /// Also true for a character that is no ASCII letter or digit, such as "_" or "é", which the
    /// special characters do not list. Both length limits are themselves allowed.
    /// </summary>
    public bool HasWrongNicknameLength(string nickname) =>
        nickname.Length < minNickLength || nickname.Length > maxNickLength || !nickname.All(char.IsAsciiLetterOrDigit);

    public bool ValidateNick(string nickname)
    {
        var error =
            HasWhitespaces(nickname) ? "Nickname cannot contain spaces"
            : HasSpecialCharacters(nickname) ? "Nickname cannot contain special characters"
            : HasWrongNicknameLength(nickname) ? $"Nickname must be between {minNickLength} and {maxNickLength} characters"
            : null;
        // A valid nickname leaves the earlier message in place, so the result, not ErrorMessage,
        // tells whether it passed.
        ErrorMessage = error ?? ErrorMessage;
        return error is null;
    }
}
