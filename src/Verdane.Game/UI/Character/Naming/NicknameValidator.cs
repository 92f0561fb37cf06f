/*
 * Tests a nickname against three patterns in turn and keeps the message of the first that objects.
 * ValidateNick is the entry; the length check comes last and is the strictest, since it accepts
 * nothing but letters and digits.
 */
using System.Text.RegularExpressions;

namespace Verdane.Game.UI;

/// <summary>Checks that a nickname is a short run of plain letters and digits.</summary>
public sealed class NicknameValidator : Component
{
    private const string SpecialCharacters = "[!@#$%^&*(),.?:{}|<>\"']";
    private const string LetterOrDigit = "[A-Za-z0-9]";

    internal int minNickLength = 3;
    internal int maxNickLength = CharacterSelectionWindow.MaxNickNameLength;

    public int MinNickLength => minNickLength;

    public int MaxNickLength => maxNickLength;

    /// <summary>Why the last refused nickname was refused.</summary>
    public string ErrorMessage { get; private set; } = "";

    public static bool HasWhitespaces(string nickname) => CheckPattern(nickname, " ");

    public static bool HasSpecialCharacters(string nickname) => CheckPattern(nickname, SpecialCharacters);

    /// <summary>
    /// With limits 3 and 12 the pattern becomes \A[A-Za-z0-9]{3,12}\z. It spans the whole name, so
    /// it also turns down characters that the earlier checks let through, such as an underscore or
    /// a tab.
    /// </summary>
    public bool HasWrongNicknameLength(string nickname) =>
        !CheckPattern(nickname, $@"\A{LetterOrDigit}{{{minNickLength},{maxNickLength}}}\z");

    public bool ValidateNick(string nickname)
    {
        var error =
            HasWhitespaces(nickname) ? "Nickname cannot contain spaces"
            : HasSpecialCharacters(nickname) ? "Nickname cannot contain special characters"
            : HasWrongNicknameLength(nickname) ? $"Nickname must be between {minNickLength} and {maxNickLength} characters"
            : null;
        // A valid name leaves the previous message in place, so use the return value to learn
        // whether this name passed.
        ErrorMessage = error ?? ErrorMessage;
        return error is null;
    }

    private static bool CheckPattern(string nickname, string pattern) => Regex.IsMatch(nickname, pattern);
}
