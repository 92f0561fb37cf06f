namespace Verdane.Game.Application;

/// <summary>What the player is told about each kind of start-up failure.</summary>
public sealed class ErrorMessages : DataAsset
{
    internal List<Error> errors = [];
    internal string defaultErrorKey = "";

    public string GetErrorMessage(ErrorType type) =>
        LocalizationController.Text(errors.Find(error => error.Type == type)?.MessageKey ?? defaultErrorKey);

    public sealed record Error(ErrorType Type, string MessageKey);
}
